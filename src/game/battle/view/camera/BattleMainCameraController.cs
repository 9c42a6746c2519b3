namespace ONYR.UI.Utility.Battle;

/// <summary>The camera of a fight: follows the user, leans towards the target, zooms and shakes.</summary>
public sealed class BattleMainCameraController : SingletonComponentBase<BattleMainCameraController>
{
    /// <summary>A phone's screen, its width by its height. On a wider one there is more to see at the sides.</summary>
    private const float Aspect = 0.5633803f;

    private readonly PriorityZoomCtrlData priorityZoom = new();
    private Vector3 cameraPosition, focusPosition;
    private CameraQuakeSetting quake;
    private SceneObject? mainTarget;

    [Authored] public MainCameraSettings cameraSettings { get; set; } = new();

    /// <summary>Followed while the user has no character.</summary>
    [Authored] public SceneObject? DefaultTarget { get; set; }

    public Camera MainCamera => field.Exists() ? field : field = GetComponentInChildren<Camera>(includeInactive: true)!;

    /// <summary>The field of view before targets widen it and scripted zooms narrow it.</summary>
    public float DefaultZoom { get; set; }

    public BattleCharacterController? UserPlayerChara => StageManager.Validation() ? StageManager.Instance.UserPlayerChara : null;

    /// <summary>Nobody reads it at present: the camera goes by its focus.</summary>
    public Rect FieldExtent { get; private set; }

    /// <summary>The fallen have none: their figure then lies above the window that asks whether to go on.</summary>
    private ObjectController? SubTarget => UserPlayerChara is { IsDead: false } user && user.Exists() ? user.TargetChara : null;

    /// <summary>Asked anew each frame: somebody who comes back to a raid gets another character.</summary>
    private Transform? MainTarget => mainTarget.Exists() ? mainTarget.Transform
        : UserPlayerChara.Exists() ? UserPlayerChara.BodyTransform
        : DefaultTarget.Exists() ? DefaultTarget.Transform : null;

    protected override void Created()
    {
        SetFieldExtent();
        ResetZoom();
        cameraPosition = MainCamera.Transform.Position;
    }

    protected override void OnEnabled() => BattleMenuSetting.OnChangeCameraZoom += SetDefaultZoom;

    protected override void OnDisabled() => BattleMenuSetting.OnChangeCameraZoom -= SetDefaultZoom;

    private void SetDefaultZoom(float zoom) => DefaultZoom = zoom;

    public void Setup(GestureController gesture)
    {
        gesture.Pinch -= PinchInOut;
        gesture.Pinch += PinchInOut;
    }

    public void SetMainTarget(SceneObject? targetObject) => mainTarget = targetObject;

    public void PinchInOut(GestureController gesture)
    {
        var settings = cameraSettings;
        if (settings.EnableManualZoom)
            DefaultZoom = Math.Clamp(DefaultZoom + gesture.pinchLength * settings.ManualZoomSpeed, settings.ManualZoomMin,
                settings.ManualZoomMax);
    }

    public void ResetZoom() => DefaultZoom = cameraSettings.DefaultZoom;

    public void StartPriorityZoom(PriorityZoomType type) => priorityZoom.Start(type, cameraSettings.PriorityZoomList[(int)type]);

    public void EndPriorityZoom(PriorityZoomType type) => priorityZoom.End(cameraSettings.PriorityZoomList[(int)type]);

    /// <summary>Moves in a little when the user's target is hurt.</summary>
    public void AttackZoom(BattleCharacterController character, int damage)
    {
        if (SubTarget.Exists() && SubTarget == character) StartPriorityZoom(PriorityZoomType.Attack);
    }

    public void SetQuake(CameraQuakeSetting setting) => quake = setting;

    public void SetPlayerDamageQuake(BattleCharacterController chara, int damage)
    {
        if (cameraSettings.EnablePlayerDamageQuake) SetQuake(cameraSettings.PlayerDamageQuakeSetting);
    }

    public void SetMysteryQuake()
    {
        if (cameraSettings.EnableMysteryQuake) SetQuake(cameraSettings.MysteryQuakeSetting);
    }

    public void SetObjectDeadQuake()
    {
        if (cameraSettings.EnableObjectDeadQuake) SetQuake(cameraSettings.ObjectDeadQuakeSetting);
    }

    public void SetCustomQuake(int patternId)
    {
        var index = cameraSettings.CustomQuakeSettingList.FindIndex(custom => custom.patternId == patternId);
        if (index >= 0) SetQuake(cameraSettings.CustomQuakeSettingList[index].quakeSetting);
        else Debug.LogError("カスタム用カメラ振動を試みましたが、存在しないパターンが指定されました。 patternId : " + patternId);
    }

    public void ResetPosition()
    {
        if (UserPlayerChara.Exists()) ResetPosition(UserPlayerChara.Transform.Position);
        else if (DefaultTarget.Exists()) ResetPosition(DefaultTarget.Transform.Position);
    }

    /// <summary>Jumps to the point itself, and flies out from there.</summary>
    public void ResetPosition(Vector3 position) => cameraPosition = focusPosition = position;

    public void SetFieldExtent() => SetFieldExtent(cameraSettings.FieldWidth, cameraSettings.FieldHeight);

    public void SetFieldExtent(float width, float height) =>
        SetFieldExtent(cameraSettings.OriginPoint.X, cameraSettings.OriginPoint.Y, width, height);

    public void SetFieldExtent(float left, float bottom, float width, float height)
    {
        (cameraSettings.OriginPoint, cameraSettings.FieldWidth, cameraSettings.FieldHeight) = (new(left, bottom), width, height);
        FieldExtent = new Rect(left, bottom, width, height);
    }

    protected override void Frame()
    {
        var (main, sub) = (MainTarget?.Position, SubTarget);
        CalcTarget(main ?? Vector3.Zero, sub);
        if (cameraSettings.EnableTransformUpdate && main is { } followed) CalcCameraPosition(followed);
        if (cameraSettings.EnableZoom) CalcCameraZoom(sub);
    }

    /// <summary>Moves the focus towards the middle between the user and the target.</summary>
    private void CalcTarget(Vector3 main, ObjectController? sub)
    {
        var goal = (sub.Exists() ? (main + sub.Transform.Position) / 2 : main) with { Y = 0 };
        var speed = cameraSettings.FocusAdjustSpeedCurve?.At(Vector3.Distance(focusPosition, goal)) ?? cameraSettings.AdjustSpeed;
        focusPosition = Maths.Lerp(focusPosition, goal, speed * Clock.Delta);
    }

    private void CalcCameraPosition(Vector3 main)
    {
        var settings = cameraSettings;
        var (pitch, azimuth) = (Maths.Radians(settings.HorizontalAngle), Maths.Radians(settings.AzimuthAngle));
        var back = settings.DistanceToTarget * MathF.Cos(pitch) + settings.OffsetZ;
        var goal = Maths.Lerp(main, focusPosition, settings.TargetZoomLevel)
            + new Vector3(-back * MathF.Sin(azimuth), settings.DistanceToTarget * MathF.Sin(pitch), -back * MathF.Cos(azimuth));
        var isFar = Vector3.Distance(cameraPosition, goal) > settings.SnapDistance;
        cameraPosition = isFar ? Maths.Lerp(cameraPosition, goal, settings.AdjustSpeed * Clock.Delta) : goal;
        var rotation = Maths.Euler(settings.HorizontalAngle, settings.AzimuthAngle, 0);
        MainCamera.Transform.Rotation = rotation;
        MainCamera.Transform.Position = cameraPosition + Vector3.Transform(Shake(), rotation);
    }

    private Vector3 Shake()
    {
        // While the game's time stands a quake could not run down.
        if (quake.quakeTimer <= 0 || Clock.Delta == 0) return Vector3.Zero;
        quake = quake with { quakeTimer = quake.quakeTimer - Clock.Delta };
        var power = quake.quakePower;
        return cameraSettings.EnableQuake
            ? new(RandomRange.Float(-power.X, power.X), RandomRange.Float(-power.Y, power.Y), 0) : Vector3.Zero;
    }

    private void CalcCameraZoom(ObjectController? sub)
    {
        priorityZoom.Advance(Clock.Delta);
        var fitted = priorityZoom.DefaultZoomOverride >= 0 ? priorityZoom.DefaultZoomOverride
            : cameraSettings.TargetZoomEnable && sub.Exists() ? CalcSubtargetZoomSize(sub) : DefaultZoom;
        var goal = Math.Clamp(fitted - priorityZoom.Zoom, cameraSettings.ZoomMin, cameraSettings.ZoomMax);
        var speed = priorityZoom.ZoomSpeedOverride >= 0 ? priorityZoom.ZoomSpeedOverride : cameraSettings.ZoomSpeed;
        MainCamera.FieldOfView = Maths.Lerp(MainCamera.FieldOfView, goal, speed * Clock.Delta);
    }

    /// <summary>The field of view that just holds all of the target, and never less than the default.</summary>
    private float CalcSubtargetZoomSize(ObjectController target)
    {
        var seen = Vector3.Transform(target.Transform.Position - cameraPosition, Quaternion.Conjugate(MainCamera.Transform.Rotation));
        var half = target.AppearanceSize / 2;
        var need = Math.Max(GetViewValue(Math.Abs(seen.Y) + half, seen.Z), HVToVV(GetViewValue(Math.Abs(seen.X) + half, seen.Z)));
        return Math.Max(DefaultZoom, Math.Min(need, cameraSettings.ZoomMax));
    }

    private static float GetViewValue(float aside, float ahead) => 2 * Maths.Degrees(MathF.Atan2(aside, ahead));

    /// <summary>From a horizontal field of view to the vertical one.</summary>
    private static float HVToVV(float horizontal) => 2 * Maths.Degrees(MathF.Atan(MathF.Tan(Maths.Radians(horizontal) / 2) / Aspect));
}
