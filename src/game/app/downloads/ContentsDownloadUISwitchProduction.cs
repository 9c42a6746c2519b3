namespace ONYR.UI.Common.AppDataUpdate;

/// <summary>Moves everything that takes part when a page turns, with states of the same names on all animators.</summary>
public sealed class ContentsDownloadUISwitchProduction : ComponentBase
{
    private const float ANIM_END_TIME = 0.95f;

    private readonly List<Animator> animatorList = [];

    [Authored] public Animator[] DefaultAnimatorList { get; set; } = [];

    public void Setup()
    {
        animatorList.Clear();
        animatorList.AddRange(DefaultAnimatorList);
    }

    public void AddAnimator(Animator animator)
    {
        if (!animatorList.Contains(animator)) animatorList.Add(animator);
    }

    /// <summary>Ends when nothing moves any more. Hidden pages don't count.</summary>
    public IEnumerator PlaySwitchProduction(bool isSwitchIn, bool isForward)
    {
        var state = (isSwitchIn ? "FrameIn" : "FrameOut") + (isForward ? "_Forward" : "_Back");
        foreach (var animator in animatorList)
            if (animator.Exists() && animator.IsActiveAndEnabled) animator.Play(state);
        do yield return null;
        while (animatorList.Exists(animator => animator.Exists() && animator.IsActiveAndEnabled && animator.Current() is var now && now.Name == state && now.NormalisedTime <= ANIM_END_TIME));
    }

    public void Release() => animatorList.Clear();
}
