/*
 * Keeps the editor's values by key in a state object of the World instead of in the window, so
 * that EditorWindow.Started can take up the document and the selection again after a trial.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>What the editor's window remembers while a stage is played, and for as long as the program runs.</summary>
public sealed class EditorMemory
{
    private readonly Dictionary<HashDataDefine, object?> values = [];

    public static EditorMemory Current => World.State<EditorMemory>();

    public StageDocument? Document
    {
        get => Get<StageDocument>(HashDataDefine.SAVE_STAGE_DATA);
        set => values[HashDataDefine.SAVE_STAGE_DATA] = value;
    }
    public int SelectedId { get => Get<int>(HashDataDefine.EDIT_BATTLE_FIELD); set => values[HashDataDefine.EDIT_BATTLE_FIELD] = value; }
    public int PaletteHeading { get => Get<int>(HashDataDefine.OBJECT_TYPE); set => values[HashDataDefine.OBJECT_TYPE] = value; }
    public string NewStageId { get => Get<string>(HashDataDefine.NEW_STAGE_ID) ?? ""; set => values[HashDataDefine.NEW_STAGE_ID] = value; }

    /// <summary>
    /// A missing key, a null or a value of another type gives the default, such as 0 for
    /// SelectedId.
    /// </summary>
    private T? Get<T>(HashDataDefine key) => values.GetValueOrDefault(key) is T value ? value : default;
}
