namespace ONYR.Battle.Combat;

/// <summary>An enemy's rage: it runs at another speed, and deals and takes more damage.</summary>
public sealed class Anger() : RuledState(StateRule.Never, StateRule.Always)
{
    public override void OnActiveStateAction()
    {
        base.OnActiveStateAction();
        if (charaController is not BattleEnemyController enemy) return;
        enemy.Parameter.SetMoveSpeedBasic(enemy.EnemyParameter.MoveSpeedAnger);
        if (CharacterFaceIconManager.Validation()) CharacterFaceIconManager.Instance.ShowFaceIcon(enemy, FaceType.ANGER);
    }

    public override void OnDeactiveStateAction()
    {
        charaController.Parameter.SetMoveSpeedBasic(charaController.Parameter.MoveSpeedBase);
        if (CharacterFaceIconManager.Validation()) CharacterFaceIconManager.Instance.FinishFace(charaController);
        base.OnDeactiveStateAction();
    }
}
