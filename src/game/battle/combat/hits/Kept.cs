namespace ONYR.UI.Utility.Battle;

public partial class BattleHitReceiver
{
    public void SetupCharaController(BattleCharacterController charaController) => CharaController = charaController;
}

public partial class BattleHitSender
{
    public void ViewHitEffect(BattleHitReceiver receiver)
    {
        foreach (var name in HitEffectNameList) EffectGenerator.Instance.GetEffect(name, receiver.Transform.Position, Quaternion.Identity);
    }
}
