namespace ONYR.Battle.Events;

/// <summary>Fires once, when the characters and gimmicks of some groups together are down to a share of their hit points.</summary>
public sealed class HpPercentageTrigger(int[] groupIds, int hpPercentage, Action fire)
{
    private readonly List<BattleCharacterController> characters = StageObjects.InGroups<BattleCharacterController>(groupIds);
    private readonly List<GimmickControllerBase> gimmicks =
        StageObjects.InGroups<GimmickControllerBase>(groupIds).FindAll(gimmick => gimmick.Parameter.Exists());

    private int sumMaxHP;

    public void Watch()
    {
        sumMaxHP = characters.Sum(character => character.Parameter.MaxHp) + gimmicks.Sum(gimmick => gimmick.Parameter.MaxHp);
        foreach (var character in characters) character.ChangeHpEvent += OnChangeHpOfTarget;
        foreach (var gimmick in gimmicks) gimmick.ChangeHpEvent += OnChangeHpOfTarget;
    }

    private void OnChangeHpOfTarget(IObjectParameter changed)
    {
        var hp = characters.Sum(character => character.Parameter.Hp) + gimmicks.Sum(gimmick => gimmick.Parameter.Hp);
        if (sumMaxHP <= 0 || (int)((float)hp / sumMaxHP * 100) > hpPercentage) return;
        foreach (var character in characters) character.ChangeHpEvent -= OnChangeHpOfTarget;
        foreach (var gimmick in gimmicks) gimmick.ChangeHpEvent -= OnChangeHpOfTarget;
        fire();
    }
}
