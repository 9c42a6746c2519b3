namespace ONYR.UI.Common;

/// <summary>Keeps figures in real time while the game's time is slowed or stands still.</summary>
public sealed class IgnoreTimeScaleSkeletalController : ComponentBase
{
    /// <summary>Found by itself when the template names none.</summary>
    [Authored] public List<SkeletonFigure> TargetList { get; set; } = [];

    public void Search() => TargetList = GetComponentsInChildren<SkeletonFigure>(includeInactive: true);

    protected override void Started()
    {
        if (TargetList.Count > 0) return;
        Debug.LogError("スケルタルアニメーションが未登録,もしくは以下の階層にスケルタルアニメーションがありません。自動検索を行いますが、実行前の登録をお願いします。");
        Search();
    }

    protected override void Frame()
    {
        if (Clock.Scale >= 1) return;
        foreach (var figure in TargetList) if (figure.Exists()) figure.Advance(Clock.UnscaledDelta - Clock.Delta);
    }
}
