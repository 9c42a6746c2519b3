namespace ONYR.Tool.BattleAnimationEditor;

/// <summary>Something that a cut-in shows, and its director switches.</summary>
public abstract class AnimationItemBase : ComponentBase
{
    /// <summary>The item changes its layer when the cut-in starts and ends.</summary>
    [Authored] public bool IsSetLayerOnEdge { get; set; }
    [Authored] public int StartLayer { get; set; }
    [Authored] public int EndLayer { get; set; }

    public virtual void Init(BattleAnimationDirector director)
    {
        var events = director.ManagedAnimationEvent;
        events.CalledAnimationStart.AddOnce(OnDirectorAnimationStart);
        events.CalledAnimationEnd.AddOnce(OnDirectorAnimationEnd);
    }

    public abstract IEnumerator Load();

    /// <summary>Nobody waits at present.</summary>
    public abstract IEnumerator WaitLoad();
    public virtual void SetUpdateMode(AnimatorClock mode) { }
    public abstract void Play(string command);
    public virtual void ResetItem() { }
    public virtual void Stop(string command) => ResetItem();

    public virtual void OnDirectorAnimationStart()
    {
        if (IsSetLayerOnEdge) SetLayer(StartLayer);
    }

    public virtual void OnDirectorAnimationEnd()
    {
        if (IsSetLayerOnEdge) SetLayer(EndLayer);
    }

    public void SetLayer(int layer) => SceneObject.SetLayer(layer, isRecursion: true);

    /// <summary>Puts a thing where the target is, turned and as large as it was by itself.</summary>
    protected static void Place(SceneObject thing, SceneObject target) =>
        thing.Transform.SetParent(target, target.Transform.Position, thing.Transform.LocalRotation, thing.Transform.LocalScale);

    /// <summary>Says so when there is nothing yet.</summary>
    protected static bool IsLoaded([NotNullWhen(true)] Component? thing)
    {
        if (!thing.Exists()) Debug.LogError("リソースがロードされていません．");
        return thing.Exists();
    }

    /// <summary>What runs on a thing while the game's time stands still.</summary>
    protected static void RunUnscaled<T>(Component thing, AnimatorClock mode, Action<T> search) where T : Component, new()
    {
        var controller = thing.SceneObject.GetComponent<T>();
        if (!controller.Exists())
        {
            controller = thing.SceneObject.AddComponent<T>();
            search(controller);
        }
        controller.Enabled = mode == AnimatorClock.Unscaled;
    }
}
