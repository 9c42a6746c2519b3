/*
 * Loads the dialog's built-in template and hands a new instance to a callback; the longer overload
 * goes through the shorter one and sets the window up first.
 */
namespace ONYR.UI.Common.Base;

// The ways to make one.
public sealed partial class CommonWindow
{
    /// <summary>
    /// If the template can't be loaded, only an error is logged and the callback isn't called.
    /// </summary>
    public static IEnumerator Create(SceneObject? parent, Action<CommonWindow>? callback)
    {
        var load = BuiltIn.LoadAsync<SceneObject>(COMMON_WINDOW_RESOURCE_PATH);
        yield return load;
        if (load.Asset is SceneObject template)
            callback?.Invoke(Util.Instantiate<CommonWindow>(template, parent, template.Transform.LocalPosition));
        else Debug.LogError("共通ウィンドウのテンプレートをロードできませんでした。");
    }

    /// <summary>A hidden dialog that dims what lies behind it.</summary>
    public static IEnumerator Create(SceneObject? parent, int layer, OnyrPanelDepth baseDepth, int offset,
        Action<CommonWindow>? callback) => Create(parent, window =>
    {
        window.Layer = layer;
        window.IsEnableBackgroundWindow = true;
        window.SetDepth(baseDepth, offset);
        // Hidden before the caller's callback runs, which therefore gets a finished but unseen
        // window.
        window.IsActive = false;
        callback?.Invoke(window);
    });
}
