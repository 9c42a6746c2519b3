/*
 * Swaps the chat's pages by moving them between an active and an inactive parent, with one kept
 * page for each page type. ChangeDisplayObject and GoBack both end in the routine that takes a
 * Type, which holds isChanging and the input block while Change finds or makes the page, prepares
 * it, swaps it in and then tells the page before it. A page that was replaced goes onto history
 * with its parameter, unless its isPushHistory is off. InactiveCurrentObject takes a shorter way:
 * it sets no flag and adds nothing to history.
 */
using Parameter = ONYR.UI.Scenes.Myroom.Chat.ChatDisplayObjectParameterBase;
using State = ONYR.UI.Scenes.Myroom.Chat.ChatDisplayObjectBase.ObjectState;

namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>Shows one page of the chat at a time, keeps the pages that it has made, and remembers the way back.</summary>
public sealed partial class ChatDisplayObjectController : SingletonComponentBase<ChatDisplayObjectController>
{
    private readonly Stack<(Type Page, Parameter Parameter)> history = [];
    private readonly List<ChatDisplayObjectBase> pages = [];
    private ChatDisplayObjectBase? current;
    private bool isChanging;

    [Authored] private SceneObject ActiveTransform { get; set; } = null!;
    [Authored] private SceneObject InactiveTransform { get; set; } = null!;
    [Authored] private ObjectLoader ObjectLoader { get; set; } = null!;
    [Authored] private SceneObject InputBlockObj { get; set; } = null!;

    public static bool IsChanging => Validation() && Instance.isChanging;

    public static void ChangeDisplayObject<T>(Parameter? inactiveParameter, Parameter? activeParameter) where T : ChatDisplayObjectBase =>
        Instance.StartRoutine(ChangeDisplayObjectAsync<T>(inactiveParameter, activeParameter));

    public static IEnumerator ChangeDisplayObjectAsync<T>(Parameter? inactiveParameter, Parameter? activeParameter)
        where T : ChatDisplayObjectBase => ChangeDisplayObjectAsync(typeof(T), inactiveParameter, activeParameter);

    /// <summary>A change that is asked for while another runs is dropped.</summary>
    public static IEnumerator ChangeDisplayObjectAsync(Type? type, Parameter? inactiveParameter, Parameter? activeParameter)
    {
        var self = Instance;
        if (self.isChanging || type is null) yield break;
        self.SetChanging(true);
        // Without the finally, a page that throws while it is prepared would leave the flag set,
        // and later changes would be dropped.
        try { yield return self.Change(type, inactiveParameter, activeParameter); }
        finally { self.SetChanging(false); }
    }

    /// <summary>Hides the page that is shown, and shows none in its place.</summary>
    public static void InactiveCurrentObject(Parameter? inactiveParameter) =>
        Instance.StartRoutine(InactiveCurrentObjectAsync(inactiveParameter));

    public static IEnumerator InactiveCurrentObjectAsync(Parameter? inactiveParameter)
    {
        if (Instance.current is not ChatDisplayObjectBase page) yield break;
        // Cleared before the wait, so that a second call finds no page to hide and the next change
        // has none to push.
        Instance.current = null;
        Instance.Put(page, State.INACTIVE);
        yield return page.OnInactiveAsync(inactiveParameter);
    }

    public static void GoBack(Parameter? inactiveParameter, Parameter? goBackParameter) =>
        Instance.StartRoutine(GoBackAsync(inactiveParameter, goBackParameter));

    public static IEnumerator GoBackAsync(Parameter? inactiveParameter, Parameter? goBackParameter)
    {
        // Checked before the pop: a change asked for now would be dropped, and the entry taken
        // from history would be lost with it.
        if (IsChanging || !Instance.history.TryPop(out var before)) yield break;
        // Keeps the page being left out of history. When B has replaced A, history holds A; going
        // back pops A and must not push B, or the next step back would lead to B again.
        if (Instance.current is ChatDisplayObjectBase page) page.GoBackParameter.isPushHistory = false;
        yield return ChangeDisplayObjectAsync(before.Page, inactiveParameter, goBackParameter ?? before.Parameter);
    }

    public static void ClearHistory()
    {
        if (Validation()) Instance.history.Clear();
    }

    /// <summary>Destroys all pages.</summary>
    public static void Release()
    {
        if (!Validation()) return;
        DestroySceneObject(Instance.pages.Where(page => page.Exists()));
        Instance.pages.Clear();
        Instance.current = null;
        ClearHistory();
    }

    private IEnumerator Change(Type type, Parameter? inactiveParameter, Parameter? activeParameter)
    {
        var page = pages.Find(made => made.GetType() == type);
        if (!page.Exists())
        {
            yield return ObjectLoader.InstantiateAsync<ChatDisplayObjectBase>(type.Name, InactiveTransform, made => page = made);
            if (!page.Exists()) yield break;
            pages.Add(page);
        }
        // The page is already up, so the new parameter is not applied to it and history stays as
        // it is.
        if (page.State == State.ACTIVE) yield break;

        yield return page.InitializeAsync(activeParameter).OrFail();
        page.GoBackParameter = activeParameter;
        Put(page, State.ACTIVE);
        (var before, current) = (current, page);
        // No page was shown, as on the first change or after InactiveCurrentObject, so there is
        // nothing to hide or to remember.
        if (!before.Exists()) yield break;
        Put(before, State.INACTIVE);
        yield return before.OnInactiveAsync(inactiveParameter);
        if (before.GoBackParameter.isPushHistory) history.Push((before.GetType(), before.GoBackParameter));
    }

    private void Put(ChatDisplayObjectBase page, State state)
    {
        page.SceneObject.SetParent(state == State.ACTIVE ? ActiveTransform : InactiveTransform, keepWorld: false);
        page.State = state;
    }

    private void SetChanging(bool isOn)
    {
        isChanging = isOn;
        InputBlockObj.SetShown(isOn);
    }
}
