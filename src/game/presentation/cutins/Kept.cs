namespace ONYR.Tool.BattleAnimationEditor;

public partial class BattleAnimationDirector
{
    /// <summary>Also holds what runs while the game's time stands still.</summary>
    public void Pause()
    {
        if (CurrentState != BattleAnimationState.PAUSE) timeScaleBuffer = Clock.Scale;
        Clock.Scale = 0;
        ReflectUpdateMode(AnimatorClock.Normal);
        CurrentState = BattleAnimationState.PAUSE;
    }
}
