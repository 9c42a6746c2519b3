namespace ONYR.UI.Common.AppDataUpdate;

/// <summary>Moves everything that takes part when a page turns, with states of the same names on all animators.</summary>
public sealed class ContentsDownloadUISwitchProduction : ComponentBase
{
    /// <summary>The part of a movement after which nobody waits for it: the rest is hardly seen.</summary>
    private const float ANIM_END_TIME = 0.95f;
    private const string ANIM_STATE_SWITCH_IN_NAME = "FrameIn", ANIM_STATE_SWITCH_OUT_NAME = "FrameOut";
    private const string ANIM_STATE_FORWARD_SUFFIX = "_Forward", ANIM_STATE_BACK_SUFFIX = "_Back";

    private readonly List<Animator> animatorList = [];
    private string currentStateName = "";

    [Authored] public Animator[] DefaultAnimatorList { get; set; } = [];

    /// <summary>Nobody reads it at present.</summary>
    public bool IsPlaying { get; private set; }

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
        IsPlaying = true;
        try
        {
            PlayAnimation(isSwitchIn, isForward);
            yield return WaitForProduction();
        }
        finally { IsPlaying = false; }
    }

    public void PlayAnimation(bool isSwitchIn, bool isForward)
    {
        currentStateName = (isSwitchIn ? ANIM_STATE_SWITCH_IN_NAME : ANIM_STATE_SWITCH_OUT_NAME)
            + (isForward ? ANIM_STATE_FORWARD_SUFFIX : ANIM_STATE_BACK_SUFFIX);
        foreach (var animator in animatorList)
            if (animator.Exists() && animator.IsActiveAndEnabled) animator.Play(currentStateName);
    }

    /// <summary>An animator shows its new state only a frame later.</summary>
    public IEnumerator WaitForProduction()
    {
        do yield return null;
        while (animatorList.Exists(IsMoving));
    }

    private bool IsMoving(Animator animator) => animator.Exists() && animator.IsActiveAndEnabled
        && animator.Current() is var now && now.Name == currentStateName && now.NormalisedTime <= ANIM_END_TIME;

    public void Release() => animatorList.Clear();
}
