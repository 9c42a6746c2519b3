namespace ONYR.Tool.LevelEditor;

/// <summary>The camera on the stage, and the mouse in its picture: selecting, dragging, placing, moving the view and zooming.</summary>
public sealed class SceneView : ComponentBase
{
    private const float RaidPitch = 35, UsualDistance = 44;

    /// <summary>In the screen's pixels, as the mouse is.</summary>
    private const float PickRadius = 70, DragStart = 10;

    /// <summary>Hidden objects stay active, since the passes leave inactive ones out.</summary>
    private readonly HashSet<int> hidden = [];
    private Vector3 target, grip;
    private Vector2 pressedAt, lastPointer;
    private float distance = UsualDistance;
    private SceneObject? held;
    private bool isPanning;
    private int hiddenVersion;

    [Authored] public EditorWindow Window { get; set; } = null!;
    [Authored] public Camera Eye { get; set; } = null!;

    public bool IsFromAbove { get; set; }
    public bool IsDragging { get; private set; }

    private static ObjectPlacer Placer => LevelEditor.Instance.GetComponent<ObjectPlacer>()!;

    /// <summary>Where a click would put what the palette holds; none while the mouse is outside of the view.</summary>
    public Vector3? PlaceUnderMouse => IsInView(Input.Pointer) ? Placer.Snapped(GroundAt(Input.Pointer)) : null;

    public void Reset(StageEditing editing)
    {
        hidden.Clear();
        (target, distance, held, hiddenVersion) = (editing.Tree.Stage.Transform.Position, UsualDistance, null, -1);
    }

    /// <summary>Moves the view to a field, or to an element that is out of sight.</summary>
    public void LookAt(ObjectModelBase model)
    {
        Aim();
        var seen = Eye.WorldToViewport(model.Transform.Position);
        if (model is StageModel || model is not BattleFieldModel && new Rect(0.05f, 0.05f, 0.9f, 0.9f).Contains(seen.AsVector2())) return;
        var field = model.GetComponentInParent<BattleFieldModel>();
        if (field.Exists()) target = field.Transform.Position with { Z = model.Transform.Position.Z };
        if (Math.Abs(model.Transform.Position.X - target.X) > distance / 5) target = model.Transform.Position with { Y = 0 };
    }

    public bool IsHidden(ObjectModelBase model) => hidden.Contains(model.UniqueId);

    /// <summary>Hides an element, or shows it again. It is saved all the same.</summary>
    public void Hide(ObjectModelBase model)
    {
        if (!hidden.Remove(model.UniqueId)) hidden.Add(model.UniqueId);
        else ShowRenderers(model, isShown: true);
        Window.Editing!.Selected = model;
    }

    protected override void Frame()
    {
        if (Window.Editing is { } editing && !Window.Prompt.IsOpen) FollowMouse(editing);
        lastPointer = Input.Pointer;
        Aim();
    }

    protected override void AfterFrame()
    {
        if (Window.Editing is not { } editing || hiddenVersion == editing.Version) return;
        hiddenVersion = editing.Version;
        foreach (var model in editing.Tree.Elements.Where(IsHidden)) ShowRenderers(model, isShown: false);
    }

    private static void ShowRenderers(ObjectModelBase model, bool isShown) =>
        model.GetComponentsInChildren<Renderer>().ForEach(renderer => renderer.Enabled = isShown);

    private void Aim()
    {
        Eye.Transform.Euler = new(IsFromAbove ? 90 : RaidPitch, 0, 0);
        Eye.Transform.Position = target - Eye.Transform.Forward * distance;
    }

    private void FollowMouse(StageEditing editing)
    {
        if (IsInView(Input.Pointer)) distance = Math.Clamp(distance * MathF.Pow(0.88f, Input.Wheel), 8, 200);
        if (Input.RightButton.IsHeld && IsInView(Input.Pointer)) target += GroundAt(lastPointer) - GroundAt(Input.Pointer);
        if (Input.Touches.Count == 0) return;
        var touch = Input.Touches[0];
        if (touch.Phase == TouchPhase.Began) Press(editing, touch.Position);
        else if (isPanning) target += GroundAt(touch.Position - touch.Movement) - GroundAt(touch.Position);
        else if (held.Exists() && (IsDragging |= Vector2.Distance(touch.Position, pressedAt) > DragStart))
        {
            // With the shift key it goes wherever the mouse is.
            var place = (GroundAt(touch.Position) + grip) with { Y = held.Transform.Position.Y };
            held.Transform.Position = Input.IsHeld(Key.Shift) ? Vector3.Round(place * 20) / 20 : Placer.Snapped(place);
        }
        if (!touch.IsOver) return;
        if (IsDragging) editing.Commit();
        (held, isPanning, IsDragging) = (null, false, false);
    }

    private void Press(StageEditing editing, Vector2 at)
    {
        if (!IsInView(at) || TouchTest.At(at) is not null) return;
        // Whoever was typing is done.
        Selection.Object = null;
        if (Window.Placing is not null)
        {
            var place = Placer.Snapped(GroundAt(at));
            var nearest = editing.Tree.Stage.Fields.MinBy(field => Vector3.Distance(field.Transform.Position, place));
            if (nearest.Exists()) Window.Place(nearest, place);
            return;
        }
        var (found, wasPicking) = (Nearest(editing, at), Window.IsPicking);
        isPanning = !found.Exists();
        if (!found.Exists()) return;
        var model = found.GetComponentInParent<ObjectModelBase>()!;
        Window.Select(model, isLookedAt: false);
        if (!wasPicking && !StageTree.IsOfBase(model)) (held, pressedAt, grip) = (found, at, found.Transform.Position - GroundAt(at));
    }

    /// <summary>
    /// The element or landing point whose foot or body is nearest. Ground and scenery are taken only once they are selected.
    /// </summary>
    private SceneObject? Nearest(StageEditing editing, Vector2 at)
    {
        var candidates = editing.Tree.Elements.Where(model => !IsHidden(model)).SelectMany(model => model switch
        {
            BigCannonEventModel cannon => cannon.SceneObject.Children,
            EventModelBase => [],
            TerrainModel or BattleFieldObjectModel or ColliderModel { data: { isTrigger: false, groupId: 0 } }
                when model != editing.Selected => [],
            _ => [model.SceneObject],
        });
        return candidates.Where(one => Distance(one) < PickRadius)
            .OrderBy(one => Distance(one) - (one == editing.Selected.SceneObject ? PickRadius / 4 : 0)).FirstOrDefault();

        float Distance(SceneObject one) => Math.Min(ScreenDistance(one.Transform.Position),
            ScreenDistance(one.Transform.Position + Eye.Transform.Up * 1.4f) + PickRadius / 4);

        float ScreenDistance(Vector3 place) =>
            Eye.WorldToScreen(place) is { Z: > 0 } seen ? Vector2.Distance(seen.AsVector2(), at) : float.MaxValue;
    }

    private static bool IsInView(Vector2 point) => new Rect(0, 0, GameScreen.Width, GameScreen.Height).Contains(point);

    /// <summary>A far place for points from the horizon up, where there is no ground.</summary>
    private Vector3 GroundAt(Vector2 point)
    {
        var ray = Eye.ScreenToRay(point);
        return ray.At(-ray.Origin.Y / Math.Min(ray.Direction.Y, -0.05f)) with { Y = 0 };
    }
}
