namespace ONYR.UI.Utility.Battle;

/// <summary>One warning on the ground: it waits, shows for a while and hides again.</summary>
public sealed partial class AttackAreaView : ComponentBase
{
    public enum ViewState { STANDBY, START_INTERVAL, VIEW }

    private float startInterval, viewTime, count;
    private SceneObject? trackTargetObj;

    public AttackAreaController? attackAreaController { get; private set; }
    public AttackAreaStatus? attackAreaStatus { get; set; }
    public ViewState viewState { get; private set; }

    /// <summary>A new one below a parent, hidden.</summary>
    public static AttackAreaView Create(SceneObject parent, int typeId, AttackAreaStatus status)
    {
        var view = new SceneObject("Attack Area", parent).AddComponent<AttackAreaView>();
        view.Setup(typeId, status);
        return view;
    }

    /// <summary>Starts the warnings of one attack: where they are, or with a volley given where its shots will start.</summary>
    public static void StartAll(List<AttackAreaView> views, AttackAreaViewSetting setting, OccurObjectOption? volley, Vector3 position,
        Quaternion rotation)
    {
        var planned = volley.Exists() ? OccurObjectGenerator.GetForcastTransformListFromOccurOption(volley, position, rotation) : null;
        for (var i = 0; i < views.Count; i++)
        {
            var place = views[i].Transform;
            if (i < planned?.Count) (place.Position, place.Rotation) = planned[i];
            else (place.LocalPosition, place.Rotation) = (Vector3.Zero, rotation);
            views[i].StartView(setting.StartInterval, setting.ViewTime);
        }
    }

    public void Setup(int typeId, AttackAreaStatus status)
    {
        attackAreaStatus = status;
        CreateAttackArea(typeId, isForce: false);
        UpdateStatus();
        viewState = ViewState.STANDBY;
    }

    /// <param name="isForce">Replaces the warning that is there already. Nobody asks for it at present.</param>
    public void CreateAttackArea(int typeId, bool isForce)
    {
        if (attackAreaController.Exists())
        {
            if (!isForce) return;
            attackAreaController.SceneObject.Destroy();
        }
        if (BattleCharacterGenerator.Instance.GetAttackAreaObject(typeId, SceneObject) is not SceneObject made) return;
        attackAreaController = made.GetComponent<AttackAreaController>();
        made.SetActive(false);
    }

    public void UpdateStatus()
    {
        if (attackAreaController.Exists() && attackAreaStatus.Exists()) attackAreaController.SetStatus(attackAreaStatus);
    }

    /// <summary>One that is shown already starts anew. It follows the target over the ground, if there is one.</summary>
    public void StartView(float startInterval, float viewTime, SceneObject? trackTarget = null)
    {
        StopView();
        (this.startInterval, this.viewTime, trackTargetObj) = (startInterval, viewTime, trackTarget);
        (viewState, count) = (ViewState.START_INTERVAL, 0);
    }

    public void StopView()
    {
        if (!attackAreaController.Exists()) return;
        attackAreaController.SceneObject.SetActive(false);
        viewState = ViewState.STANDBY;
    }

    protected override void Frame()
    {
        if (viewState == ViewState.STANDBY || !attackAreaController.Exists()) return;
        if (trackTargetObj.Exists()) Transform.Position = trackTargetObj.Transform.Position with { Y = Transform.Position.Y };
        if (viewState == ViewState.START_INTERVAL && count >= startInterval)
        {
            attackAreaController.SceneObject.SetActive(true);
            (viewState, count) = (ViewState.VIEW, 0);
        }
        else if (viewState == ViewState.VIEW && viewTime != 0 && count >= viewTime) StopView();
        else count += Clock.Delta;
    }
}
