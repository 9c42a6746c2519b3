/*
 * Gives animation clips and code one place from which to reach the parts of a production: objects,
 * particles, pictures, labels, tweens and a voice. Parts are addressed by their index in the
 * arrays, so the order of an array is a contract with the clips and callers that use it. Calls
 * with an index go through With, which skips what is missing, while methods that treat a whole
 * array check each entry themselves or go through the indexed call. Switching the object off or
 * destroying it also stops the voice.
 */
namespace ONYR.Presentation;

/// <summary>
/// The links of a production template by their places: its clips call the methods whose names begin with "Call", code fills in texts,
/// pictures and a voice before it plays. Whoever switches the object on starts its animation anew.
/// </summary>
public sealed partial class EffectLinkController : ComponentBase
{
    /// <summary>A label whose font comes by name.</summary>
    public sealed class LabelFontInfo
    {
        /// <summary>
        /// Looked up by SetLabelFont; a name that yields no font leaves the label with the one it
        /// has.
        /// </summary>
        [Authored] public string fontName { get; set; } = "";
        [Authored] public Label? label { get; set; }
    }

    /// <summary>
    /// Raised by the clip through CallCallBackEvent, so its timing is set in the animation. It is a
    /// plain delegate field: assigning it replaces the handlers that were there, while += keeps
    /// them.
    /// </summary>
    public Action? onCallBackEvent;

    /// <summary>Nobody sets these and the next four at present.</summary>
    public Action? onEnableEvent, onDisableEvent;
    public Action<int>? onCallBackEventInt;
    public Action<float>? onCallBackEventFloat;
    public Action<string>? onCallBackEventString;
    public Action<object>? onCallBackEventObject;

    [Authored] public Animator? Animator { get; set; }

    /// <summary>Texts to choose from. At present only a gallery has some.</summary>
    [Authored] public string[] TemporaryString { get; set; } = [];
    /// <summary>
    /// Entries may be empty in this and the following arrays of links. Keep the gaps, since closing
    /// one would shift the indices of all entries behind it.
    /// </summary>
    [Authored] public Sprite?[] ReplacementUISpriteArray { get; set; } = [];
    [Authored] public MeshRenderer?[] ReplacementMeshRendererArray { get; set; } = [];
    [Authored] public TextureWidget?[] ReplacementUITextureArray { get; set; } = [];
    [Authored] public SceneObject?[] SceneObjectArray { get; set; } = [];
    [Authored] public ParticleSystem?[] ParticleArray { get; set; } = [];
    [Authored] public Label?[] TextArray { get; set; } = [];
    [Authored] public SpriteRenderer?[] SpriteArray { get; set; } = [];
    [Authored] public Tween?[] TweenerArray { get; set; } = [];
    [Authored] public LabelFontInfo[] LabelFontInfoArray { get; set; } = [];

    /// <summary>None stands for the one on the object, which is also found while the object has yet to be switched on.</summary>
    [Authored]
    public AnimatorSoundController? AnimatorSoundController
    {
        // A found controller is kept, but a miss isn't, so one that is added to the object later
        // is still picked up on the next read.
        get => field.Exists() ? field : field = GetComponent<AnimatorSoundController>();
        set;
    }

    protected override void Started()
    {
        // A link set by hand wins; without one, the animator on this same object is taken after a
        // warning.
        if (Animator.Exists()) return;
        Debug.LogWarning("Animatorが接続されていません.");
        Animator = GetComponent<Animator>();
    }

    protected override void OnEnabled()
    {
        // The animation is restarted before the handler runs, so a handler sees the production
        // already playing from its start.
        if (Animator.Exists()) Animator.PlayCurrent();
        onEnableEvent?.Invoke();
    }

    protected override void OnDisabled()
    {
        onDisableEvent?.Invoke();
        // Keeps a voice from going on after its production has been hidden, for example by
        // CallSetSelfDisable in the clip itself.
        StopVoice();
    }

    protected override void Destroyed() => StopVoice();

    // Objects

    public void SetSelfEnable(bool enable) => IsActive = enable;
    [Callable] public void CallSetSelfEnable() => SetSelfEnable(true);
    [Callable] public void CallSetSelfDisable() => SetSelfEnable(false);

    public void SetParentEnable(bool enable)
    {
        // An object at the top of the scene has no parent, and then nothing happens.
        if (SceneObject.Parent is SceneObject parent) parent.SetActive(enable);
    }

    [Callable] public void CallSetParentEnable() => SetParentEnable(true);
    [Callable] public void CallSetParentDisable() => SetParentEnable(false);

    public void SetSceneObjectEnable(int index, bool enable) => With(SceneObjectArray, index, linked => linked.SetActive(enable));
    [Callable] public void CallSetSceneObjectEnable(int index) => SetSceneObjectEnable(index, true);
    [Callable] public void CallSetSceneObjectDisable(int index) => SetSceneObjectEnable(index, false);
    /// <summary>
    /// The linked object must carry a Sprite: With checks that the object exists, not its
    /// components.
    /// </summary>
    public void SetSceneObjectSprite(int index, string spriteName) =>
        With(SceneObjectArray, index, linked => linked.GetComponent<Sprite>()!.SpriteName = spriteName);

    public void SetSceneObjectSpriteAtlas(int index, string spriteName, Atlas atlas) => With(SceneObjectArray, index, linked =>
    {
        // The tuple assigns from left to right, so the new atlas is in place before the sprite
        // name is set.
        var sprite = linked.GetComponent<Sprite>()!;
        (sprite.Atlas, sprite.SpriteName) = (atlas, spriteName);
    });

    // Particles

    public void SetParticleEmitterEnable(int index, bool enable) => With(ParticleArray, index, particles =>
    {
        // Switching on rewinds to 0, so particles that are already running begin again rather than
        // carry on.
        if (enable)
        {
            particles.Time = 0;
            particles.Play();
        }
        else particles.Stop();
        particles.IsEmitting = enable;
    });

    [Callable] public void CallSetParticleEmitterEnable(int index) => SetParticleEmitterEnable(index, true);
    [Callable] public void CallSetParticleEmitterDisable(int index) => SetParticleEmitterEnable(index, false);
    [Callable] public void CallSetParticleEmitterEnableAll() => SetAllParticles(true);
    [Callable] public void CallSetParticleEmitterDisableAll() => SetAllParticles(false);

    private void SetAllParticles(bool enable)
    {
        // Goes by index through the single call, which skips empty entries, so one gap doesn't
        // stop the others.
        for (var i = 0; i < ParticleArray.Length; i++) SetParticleEmitterEnable(i, enable);
    }

    [Callable]
    public void ResetParticleShader()
    {
        foreach (var particles in ParticleArray)
            if (particles.Exists()) particles.ResetParticleShader();
    }

    // Pictures

    [Callable]
    public void SetSpriteColor(Colour color) => ColourSprites(_ => color);

    /// <summary>
    /// Changes only the alpha and leaves each sprite its own colour. The value is clamped to the
    /// range from 0 to 1: 1.5 counts as 1, and -0.2 as 0.
    /// </summary>
    [Callable]
    public void SetSpritesAlpha(float alpha) => ColourSprites(colour => colour.WithAlpha(Maths.Clamp01(alpha)));

    /// <summary>
    /// The function receives each sprite's present colour, which SetSpriteColor ignores and
    /// SetSpritesAlpha builds on.
    /// </summary>
    private void ColourSprites(Func<Colour, Colour> change)
    {
        foreach (var sprite in SpriteArray)
            if (sprite.Exists()) sprite.Colour = change(sprite.Colour);
    }

    /// <summary>Replaces a material's texture for everybody who uses the material.</summary>
    public void ReplaceTexture(int index, Texture texture) => With(ReplacementMeshRendererArray, index, renderer =>
    {
        if (renderer.Material.Exists()) renderer.Material.Texture = texture;
    });

    public void ReplaceUITexture(int index, Texture texture) => With(ReplacementUITextureArray, index, widget => widget.Texture = texture);
    public void ReplaceAndResizeUITexture(int index, Texture texture, int size) =>
        With(ReplacementUITextureArray, index, widget => (widget.Texture, widget.Size) = (texture, new(size)));
    public void ReplaceUISprite(int index, string spriteName) =>
        With(ReplacementUISpriteArray, index, sprite => sprite.SpriteName = spriteName);

    [Callable]
    public void RealocateShader()
    {
        // Checks the material too, because a renderer can exist without one.
        foreach (var renderer in ReplacementMeshRendererArray)
            if (renderer.Exists() && renderer.Material.Exists()) renderer.Material.FindShader();
    }

    // Texts

    public void SetText(int index, string text) => With(TextArray, index, label => label.Text = text);

    public void SetTextTemporary(int index, int temporaryNo)
    {
        // The two numbers index different arrays: index picks the label, temporaryNo the text. If
        // either is out of range, the label keeps its text.
        if (temporaryNo >= 0 && temporaryNo < TemporaryString.Length) SetText(index, TemporaryString[temporaryNo]);
    }

    public void SetLabelFont()
    {
        // The type pattern also rejects null, so the label's font is only set when one was found.
        foreach (var info in LabelFontInfoArray)
            if (info.label.Exists() && ONYR.Common.CommonManager.Instance.GetUIFont(info.fontName) is Font font) info.label.Font = font;
    }

    // Tweens

    [Callable]
    public void CallPlayTweener(int index) => With(TweenerArray, index, tween => tween.PlayAnew());

    [Callable]
    public void CallPlayTweenerAll()
    {
        // Starts all tweens in the same pass, each from its beginning, without waiting for one
        // another.
        for (var i = 0; i < TweenerArray.Length; i++) CallPlayTweener(i);
    }

    /// <summary>
    /// Only disables the tween and doesn't rewind it; CallPlayTweener is what starts it anew.
    /// </summary>
    [Callable] public void CallStopTweener(int index) => With(TweenerArray, index, tween => tween.Enabled = false);

    // Voice and answers

    public void SetUpVoiceData(string voiceDataName)
    {
        // An empty name is no request for silence: it leaves the voice set up before in place.
        if (!string.IsNullOrEmpty(voiceDataName) && AnimatorSoundController.Exists()) AnimatorSoundController.SetupVoice(voiceDataName);
    }

    public void StopVoice()
    {
        // May be called when no voice was set up or no controller exists, as OnDisabled and
        // Destroyed call it regardless.
        if (AnimatorSoundController.Exists()) AnimatorSoundController.StopVoice();
    }

    [Callable] public void CallCallBackEvent() => onCallBackEvent?.Invoke();
    [Callable] public void CallCallBackEventInt(int value) => onCallBackEventInt?.Invoke(value);
    [Callable] public void CallCallBackEventFloat(float value) => onCallBackEventFloat?.Invoke(value);
    [Callable] public void CallCallBackEventString(string value) => onCallBackEventString?.Invoke(value);
    [Callable] public void CallCallBackEventObject(object value) => onCallBackEventObject?.Invoke(value);

    /// <summary>A place that there isn't, or that is empty, changes nothing.</summary>
    private static void With<T>(T?[] links, int index, Action<T> act) where T : EngineObject
    {
        // With an array of 4, indices 0 to 3 reach the action, provided the entry still exists.
        // This is silent, so a wrong index in a clip shows only by its missing effect.
        if (index >= 0 && index < links.Length && links[index].Exists()) act(links[index]!);
    }
}
