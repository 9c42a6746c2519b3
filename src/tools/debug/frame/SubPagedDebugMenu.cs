namespace ONYR.AppDebug.Menu;

/// <summary>
/// A debug page with sub-pages, and the sub-pages that the pages of settings share. A choice shows from the next pass on.
/// </summary>
public abstract class SubPagedDebugMenu : DebugMenuItem
{
    /// <summary>Draws one sub-page.</summary>
    public delegate void OnDrawDelegator();

    /// <summary>None stands for the top one.</summary>
    protected OnDrawDelegator? guiSelect;

    protected abstract void OnDrawTop();

    protected void DrawSubPage() => (guiSelect ?? OnDrawTop)();

    protected void PageButton(string text, OnDrawDelegator page)
    {
        if (GUIHelper.Button(text, CATEGORY_BUTTON_SIZE)) guiSelect = page;
    }

    /// <summary>Returns the key whose button was pressed, if any.</summary>
    protected static string? OnDrawSelect(string title, OrderedDictionary<string, string> list)
    {
        string? tempSelect = null;
        GUIHelper.Label(title, TITLE_LABEL_SIZE);
        foreach (var row in list.Keys.Chunk((int)(GUIHelper.BaseScreenWidth / SELECT_BUTTON_SIZE.X)))
            using (GUI.Horizontal())
                foreach (var key in row)
                    if (GUIHelper.Button(key, SELECT_BUTTON_SIZE)) tempSelect = key;
        return tempSelect;
    }

    protected void OnDrawReturn(OnDrawDelegator? page = null)
    {
        GUIHelper.Space(VERTICAL_SPACE);
        if (GUIHelper.Button("戻る", SELECT_BUTTON_SIZE)) guiSelect = page;
    }

    /// <summary>An address is picked or typed, and kept under the key.</summary>
    protected void OnDrawServer(string title, OrderedDictionary<string, string> list, string key, ref string address)
    {
        if (OnDrawSelect(title + ":", list) is { } picked) address = list[picked];
        GUIHelper.Label("カスタムIPアドレス", TITLE_LABEL_SIZE);
        address = GUIHelper.TextField(address, TEXT_FIELD_MAX_LENGTH, TEXT_FIELD_SIZE, TEXT_FIELD_FONT_SIZE);
        if (GUI.Changed) CustomPlayerPrefs.SetString(key, address);
        OnDrawReturn();
    }

    protected void OnDrawConfirm(string deed, Action onYes)
    {
        GUIHelper.Label(deed, LABEL_SIZE);
        GUIHelper.Label("本当に宜しいですか？", LABEL_SIZE);
        GUIHelper.Space(VERTICAL_SPACE);
        if (GUIHelper.Button("はい", SELECT_BUTTON_SIZE)) onYes();
        GUIHelper.Space(VERTICAL_SPACE);
        if (GUIHelper.Button("いいえ", SELECT_BUTTON_SIZE)) guiSelect = null;
    }
}
