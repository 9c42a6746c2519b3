namespace ONYR.UI.Utility.Battle;

/// <summary>
/// A damage number in one look: lays its digits out, plays their tweens and stays on its point of the world until they end.
/// </summary>
public sealed class DamageTextController : ComponentBase
{
    public const int DAMAGE_MAX_LENGTH = 9;

    /// <summary>How far a number may lie from its place, along the diagonal.</summary>
    private const float Scatter = 5;

    /// <summary>In layout units. A number over a tall boss begins no higher, or it would rise behind the panels at the top.</summary>
    private const float Ceiling = 270, CriticalCeiling = 215;

    private readonly List<Tween> tweens = [];
    private Vector3 worldPos;
    private Colour textColor;
    private float targetScale, width;
    private int damageNum, depthNum, finishEventCount;
    private bool isCritical;
    private (Vector3 Number, Vector3 Critical)? home;
    private Action? countFinished;

    [Authored] private SceneObject TargetUIObject { get; set; } = null!;
    [Authored] private SceneObject? CriticalObject { get; set; }

    /// <summary>Copied for each place that a number needs for the first time: few ever need nine.</summary>
    [Authored] private SceneObject? DigitTemplate { get; set; }

    /// <summary>Seconds by which each digit follows the one before.</summary>
    [Authored] private float DigitDelay { get; set; }

    public List<TextAnimationObject> TextAnimationObjectList { get; } = [];

    /// <summary>From its point of the world, in layout units.</summary>
    public Vector2 Shift
    {
        get;
        set
        {
            field = value;
            Follow();
        }
    }

    /// <summary>What it covers at first, beside all others.</summary>
    public Rect Area => Rect.Around((Transform.LocalPosition + TargetUIObject.Transform.LocalPosition).AsVector2(),
        new Vector2(width, TextAnimationObjectList[0].UiLabel.Size) * targetScale);

    /// <summary>What it covers until it has risen or sunk.</summary>
    public Rect Way
    {
        get
        {
            var (area, way) = (Area, TextAnimationObjectList[0].TweenPosition.To.Y * targetScale);
            return area.Around(area with { Y = area.Y + way });
        }
    }

    public void SetData(Vector3 position, int value, Colour color, float scale, bool isCritical, int depth) =>
        (worldPos, damageNum, textColor, targetScale, this.isCritical, depthNum) = (position, value, color, scale, isCritical, depth);

    public void DrawDamagePointCoroutine()
    {
        SetLabelData(damageNum, textColor);
        if (tweens.Count == 0) return;
        ShowCriticalObject(isCritical);
        TargetUIObject.Transform.LocalScale = new(targetScale, targetScale, 1);
        Draw(worldPos);
    }

    /// <summary>A negative value, or one with too many digits, is not written.</summary>
    public void SetLabelData(int value, Colour color)
    {
        Final();
        if (!DigitTemplate.Exists())
        {
            Debug.LogWarning("UI表示用オブジェクトが参照できませんでした。");
            return;
        }
        Span<char> digits = stackalloc char[DAMAGE_MAX_LENGTH];
        if (value < 0 || !value.TryFormat(digits, out var length)) return;
        home ??= (TargetUIObject.Transform.LocalPosition, CriticalObject.Exists() ? CriticalObject.Transform.LocalPosition : default);
        var shift = new Vector3(new Vector2(RandomRange.Float(-Scatter, Scatter)), 0);
        TargetUIObject.Transform.LocalPosition = home.Value.Number + shift;
        if (CriticalObject.Exists()) CriticalObject.Transform.LocalPosition = home.Value.Critical + shift;

        while (TextAnimationObjectList.Count < length) AddDigit(DigitTemplate);
        var left = 0f;
        for (var i = 0; i < length; i++)
        {
            TextAnimationObjectList[i].Show(digits[i] - '0', color, depthNum);
            left -= TextAnimationObjectList[i].UiLabel.Width / 2f;
        }
        width = -left * 2;
        for (var i = 0; i < length; i++)
        {
            var digit = TextAnimationObjectList[i];
            digit.PlaceAt(left + digit.UiLabel.Width / 2);
            left += digit.UiLabel.Width;
            SetTweenList(digit);
        }
    }

    private void AddDigit(SceneObject template)
    {
        var digit = Instantiate<TextAnimationObject>(template, TargetUIObject);
        foreach (var tween in digit.SceneObject.GetComponents<Tween>())
        {
            tween.Delay += DigitDelay * TextAnimationObjectList.Count;
            tween.Finished.Add(countFinished ??= OnFinishTweenEvent);
        }
        TextAnimationObjectList.Add(digit);
    }

    public void SetTweenList(TextAnimationObject digit) => tweens.AddRange(digit.TweenAlpha, digit.TweenPosition, digit.TweenScale);

    public void ShowCriticalObject(bool show) => CriticalObject.SetShown(show);

    public void Draw(Vector3 position)
    {
        worldPos = position;
        Follow();
        TargetUIObject.SetActive(true);
        Enabled = true;
        PlayTweenList();
    }

    public void PlayTweenList()
    {
        finishEventCount = tweens.Count;
        foreach (var tween in tweens) tween.PlayAnew();
    }

    [Callable]
    public void OnFinishTweenEvent()
    {
        if (--finishEventCount == 0) Final();
    }

    /// <summary>For clips that end the number early. None does at present.</summary>
    [Callable] public void OnFinishEvent() => Final();

    public void Final()
    {
        foreach (var digit in TextAnimationObjectList) digit.Hide();
        tweens.Clear();
        ShowCriticalObject(false);
        TargetUIObject.SetActive(false);
        Enabled = false;
    }

    protected override void AfterFrame()
    {
        if (!Hud.IsLoading) Follow();
    }

    private void Follow()
    {
        Transform.Position = HudView.Instance.ToHud(worldPos);
        var place = Transform.LocalPosition;
        Transform.SetLocalXY(place.X + Shift.X, Math.Min(place.Y, isCritical ? CriticalCeiling : Ceiling) + Shift.Y);
    }
}
