namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Keeps a character from walking into the bodies of certain others: it bends the velocity, so that the character slides along them.
/// </summary>
public sealed class ColliderToMovableObjectController : Component
{
    public const int LAYER_COLLIDER_TO_MOVABLE_OBJECT = LayerValue.ColliderToMovableObject;

    private readonly List<string> acceptTagList = [];

    /// <summary>The shapes that block just now, in the order in which they were reported.</summary>
    private readonly List<Component> collList = [];
    private Collider? myColl;

    public bool IsEnable
    {
        get;
        set
        {
            field = value;
            if (myColl.Exists()) myColl.Enabled = value;
        }
    } = true;

    /// <summary>Forgets what blocks after each frame, for an owner that doesn't do so in its physics step.</summary>
    [Authored] public bool AutoClearListFlag { get; set; }

    /// <summary>Unless one is set, the nearest above it.</summary>
    public Rigidbody? TargetRigidBody
    {
        get => field.Exists() || !SceneObject.Parent.Exists() ? field : field = SceneObject.Parent.GetComponentInParent<Rigidbody>();
        set;
    }

    /// <summary>Bodies with these tags block from now on.</summary>
    public void AddAcceptTagList(params TagName[]? tagArray)
    {
        foreach (var tag in tagArray ?? [])
            if (acceptTagList.Contains(tag.ToString())) Debug.Log($"ColliderToMovableObjectController: {tag}はすでに登録されているタグです．");
            else acceptTagList.Add(tag.ToString());
    }

    /// <summary>
    /// What is left of a velocity that leads into the blocking bodies. Once it leads away from one, the next ones don't bend it: whoever
    /// is wedged in gets out.
    /// </summary>
    public Vector3 AdjustVelocity(Vector3 velocity)
    {
        if (!IsEnable) return velocity;
        var adjusted = velocity;
        foreach (var blocker in collList)
        {
            if (!blocker.Exists() || !blocker.SceneObject.ActiveInHierarchy) continue;
            var towards = Maths.Normalized((blocker.Transform.Position - Transform.Position) with { Y = 0 });
            if (Vector3.Dot(velocity, towards) < 0) break;
            adjusted = (adjusted - towards * Vector3.Dot(adjusted, towards)) with { Y = 0 };
        }
        return adjusted;
    }

    public void ClearColliderList() => collList.Clear();

    protected override void Started()
    {
        myColl = GetComponent<Collider>();
        if (myColl.Exists()) myColl.Enabled = IsEnable;
    }

    protected override void AfterFrame()
    {
        if (collList.Count == 0) return;
        if (TargetRigidBody is Rigidbody body) body.Velocity = AdjustVelocity(body.Velocity);
        if (AutoClearListFlag) collList.Clear();
    }

    protected override void ContactStay(Contact contact)
    {
        if (contact.Other.Layer != LAYER_COLLIDER_TO_MOVABLE_OBJECT || collList.Contains(contact.Theirs)) return;
        if (acceptTagList.Contains(contact.Other.Tag)) collList.Add(contact.Theirs);
    }

    protected override void ContactEnd(Contact contact) => collList.Remove(contact.Theirs);

    protected override void OnDisabled()
    {
        if (!myColl.Exists()) return;
        foreach (var blocker in collList)
            if (blocker.Exists() && blocker.GetComponent<ColliderToMovableObjectController>() is ColliderToMovableObjectController other)
                other.collList.Remove(myColl);
    }
}
