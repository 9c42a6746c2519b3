/*
 * Blocks the way with a collider while its state is Appearance and frees it in Disappearance. The
 * collider follows the state at once, but the renderers stay visible until the opening animation
 * ends.
 */
namespace ONYR.Battle.Field;

/// <summary>A barrier that shuts the party in with a group of enemies.</summary>
public sealed class OneWayGimmickController : GimmickStateMachine<OneWayGimmickData, OneWayGimmickController.OneWayGimmickState>
{
    public enum OneWayGimmickState { Disappearance, Appearance }

    [Authored] public OneWayGimmickState State { get => CurrentState; set => CurrentState = value; }
    [Authored] public Collider OneWayCollider { get; set; } = null!;

    /// <summary>Shown from the closing until the opening has been played.</summary>
    [Authored] public Renderer[] GimmickArray { get; set; } = [];

    public bool IsOpen => CurrentState == OneWayGimmickState.Disappearance;

    public void Open() => Decide(OneWayGimmickState.Disappearance);
    public void Close() => Decide(OneWayGimmickState.Appearance);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Hiding comes first because Enter only ever shows. An open barrier thus starts hidden,
        // and a closed one is shown again by the next call.
        Show(false);
        Enter(CurrentState);
    }

    protected override void Enter(OneWayGimmickState state)
    {
        OneWayCollider.Enabled = !IsOpen;
        if (!IsOpen) Show(true);
    }

    protected override void OnAnimationEnd(Animator animator)
    {
        base.OnAnimationEnd(animator);
        // Both conditions are needed: the end of the closing animation, or of an opening that has
        // since been reversed, must not hide a closed barrier.
        if (IsOpen && animator.Current().Is(TriggerOf(CurrentState))) Show(false);
    }

    private void Show(bool isShown)
    {
        foreach (var renderer in GimmickArray) renderer.Enabled = isShown;
    }
}
