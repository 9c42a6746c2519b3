namespace ONYR.UI.Utility.Battle;

/// <summary>Keeps the ring of damage numbers and chooses each one's look. When all are in use, the oldest makes room.</summary>
public sealed class DamagePointUIManager : ComponentBase
{
    public const float DISADVANTAGES_SCALE = 0.66f, DEFAULT_SCALE = 1, ADVANTAGES_SCALE = 1.2f, CRITICAL_SCALE = 2;
    public const int NORMAL_DEPTH_MINI_COUNT = 0, NORMAL_DEPTH_MAX_COUNT = 10_000_000;
    public const int CRITICAL_DEPTH_MINI_COUNT = 20_000_000, CRITICAL_DEPTH_MAX_COUNT = 30_000_000;

    /// <summary>In layout units: the user's figure with the gauge and pointer over its head, and the furthest places of a number.</summary>
    private const float FigureWidth = 90, GaugeHeight = 52, Edge = 312, Ceiling = 410;

    private readonly List<TextAnimationTemplate> textAnimationTemplateList = [];
    private readonly Queue<TextAnimationTemplate> activeTemplateList = [];
    private int activeObjectNumber, normalDepthCount = NORMAL_DEPTH_MINI_COUNT, criticalDepthCount = CRITICAL_DEPTH_MINI_COUNT;
    private float objectScaleValue = DEFAULT_SCALE;

    [Authored] private int CreateUICount { get; set; } = 1;
    [Authored] private SceneObject? TargetUiTemplateObject { get; set; }
    [Authored] private ColorDefine ColorDefine { get; set; } = null!;

    /// <summary>Where a number may stand, from its point: it takes the first that is free.</summary>
    [Authored] private Vector2[] Places { get; set; } = [];

    protected override void Started() => Init();

    public void Init()
    {
        if (textAnimationTemplateList.Count == 0) CreateUIObject();
    }

    public void CreateUIObject()
    {
        for (var i = 0; i < CreateUICount && TargetUiTemplateObject.Exists(); i++)
            textAnimationTemplateList.Add(Instantiate<TextAnimationTemplate>(TargetUiTemplateObject, SceneObject));
    }

    public void RunDamagePointUI(Vector3 position, DamageData damageData, ColorType colorType)
    {
        if (textAnimationTemplateList.Count == 0)
        {
            Debug.LogWarning("ダメージ表示用のUIオブジェクトが取得できませんでした。");
            return;
        }
        damageData.color = ColorDefine.GetColor(colorType);
        var template = textAnimationTemplateList[activeObjectNumber];
        var number = template.ActiveTextController = DiscriminationDamageAnimationData(damageData);
        AddActiveControllerList(template);
        var depth = GetDepthCount(damageData.isCritical);
        number.SetData(position, damageData.value, damageData.color, objectScaleValue, damageData.isCritical, depth);
        number.DrawDamagePointCoroutine();
        if (number.Enabled) Place(number);
    }

    /// <summary>
    /// Covers neither the user's figure with its gauge nor, if that is possible, another number, and lies under no ally's board.
    /// </summary>
    private void Place(DamageTextController number)
    {
        var (own, allies, second) = (OwnArea(), AlliesArea(), (Vector2?)null);
        foreach (var place in Places)
        {
            number.Shift = place;
            if (Math.Abs(number.Area.Centre.X) > Edge) continue;
            number.Shift += new Vector2(Inward(number.Area), 0);
            if (number.Way.Top > Ceiling || number.Way.Overlaps(own) || allies is { } boards && number.Way.Overlaps(boards)) continue;
            if (!CoversAnother(number)) return;
            second ??= number.Shift;
        }
        number.Shift = second ?? Vector2.Zero;
    }

    /// <summary>How far a number has to move so that no digit is cut off at the side.</summary>
    private static float Inward(Rect area) => Math.Max(0, -Edge - area.X) - Math.Max(0, area.Right - Edge);

    private Rect OwnArea()
    {
        if (!StageManager.Validation() || StageManager.Instance.UserPlayerChara is not BattlePlayerController user) return default;
        var (feet, head) = (InHud(user.Transform.Position), InHud(user.HeadTransform.Position));
        return Rect.Between(head.X - FigureWidth / 2, feet.Y, head.X + FigureWidth / 2, head.Y + GaugeHeight);
    }

    private Rect? AlliesArea() => BigBattleMemberBoardManager.Validation()
        ? WidgetBounds.Of(BigBattleMemberBoardManager.Instance.SceneObject, Transform) : null;

    private Vector3 InHud(Vector3 world) => Transform.ToLocal(HudView.Instance.ToHud(world));

    private bool CoversAnother(DamageTextController number)
    {
        foreach (var template in activeTemplateList)
            if (template.ActiveTextController is DamageTextController { Enabled: true } other && other != number
                && other.Area.Overlaps(number.Area)) return true;
        return false;
    }

    /// <summary>
    /// Picks the look for the next number. It may rewrite the hit's colour, and a resisted hit no longer counts as critical.
    /// </summary>
    public DamageTextController DiscriminationDamageAnimationData(DamageData damageData)
    {
        var looks = textAnimationTemplateList[activeObjectNumber];
        var isResisted = damageData.attributeCompatibility == AttributeCompatibility.DISADVANTAGES;
        (DamageTextController Number, float Scale, ColorType? Colour) look = damageData switch
        {
            { isCritical: true } when isResisted => (looks.CriticalTextController, DISADVANTAGES_SCALE, ColorType.CustomBlue),
            { isCritical: true } => (looks.CriticalTextController, CRITICAL_SCALE, ColorType.CustomYellow),
            _ when isResisted => (looks.WeakTextController, DISADVANTAGES_SCALE, ColorType.CustomBlue),
            { attributeCompatibility: AttributeCompatibility.ADVANTAGES } =>
                (looks.CriticalTextController, ADVANTAGES_SCALE, ColorType.CustomYellow),
            { damagePointType: DamagePointType.RECEIVE } => (looks.ReceiveDamageTextController, DEFAULT_SCALE, null),
            { damagePointType: DamagePointType.HEAL } => (looks.HealTextController, DEFAULT_SCALE, null),
            _ => (looks.GiveDamageTextController, DEFAULT_SCALE, null),
        };
        objectScaleValue = look.Scale;
        if (look.Colour is { } colour) damageData.color = ColorDefine.GetColor(colour);
        damageData.isCritical &= !isResisted;
        return look.Number;
    }

    public void AddActiveControllerList(TextAnimationTemplate template)
    {
        while (activeTemplateList.Count >= textAnimationTemplateList.Count)
            if (activeTemplateList.Dequeue().ActiveTextController is DamageTextController oldest) oldest.Final();
        activeTemplateList.Enqueue(template);
        activeObjectNumber = (activeObjectNumber + 1) % textAnimationTemplateList.Count;
    }

    /// <summary>Critical numbers lie over all others, and newer ones over older ones.</summary>
    public int GetDepthCount(bool isCritical) => isCritical
        ? criticalDepthCount = (criticalDepthCount < CRITICAL_DEPTH_MAX_COUNT ? criticalDepthCount : CRITICAL_DEPTH_MINI_COUNT) + 1
        : normalDepthCount = (normalDepthCount < NORMAL_DEPTH_MAX_COUNT ? normalDepthCount : NORMAL_DEPTH_MINI_COUNT) + 1;
}
