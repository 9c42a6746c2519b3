using ONYR.Libraries.Misc;

namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>What the rows of challenges and of events share: the progress, and the time that is left.</summary>
public abstract class ChallengeListItemBase : ComponentBase
{
    public const string PROGRESS_TEXT = "{0}/{1}クリア";
    public const int LIMIT_WIDTH_OFFSET = 20;

    [Authored] private Sprite TimeLimitObject { get; set; } = null!;
    [Authored] private Label TimeLimitLabel { get; set; } = null!;
    [Authored] private Label ProgressLabel { get; set; } = null!;
    [Authored] private Sprite ProgressBar { get; set; } = null!;

    /// <summary>The mark of what is achieved.</summary>
    [Authored] protected SceneObject FinishedIcon { get; private set; } = null!;

    public void SetProgress(float now, float max)
    {
        var isComplete = max <= 0 || now >= max;
        ProgressLabel.Text = string.Format(PROGRESS_TEXT, now, max);
        ProgressBar.SpriteName = ImageResourceSetting.Challenge.GetProgressBarSpriteName(isComplete);
        ProgressBar.Transform.LocalScale = new(isComplete ? 1 : now / max, 1, 1);
    }

    /// <param name="limit">Minutes; nothing shows for 0 or less.</param>
    public void SetLimit(int limit)
    {
        TimeLimitObject.SceneObject.SetActive(limit > 0);
        if (limit <= 0) return;
        TimeLimitLabel.SetText(OnyrLimitDateTime.RestTimeText(limit));
        TimeLimitObject.Width = TimeLimitLabel.Width + LIMIT_WIDTH_OFFSET;
    }
}
