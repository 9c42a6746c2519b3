using System.Collections.Frozen;

namespace ONYR.Libraries.CustomSound;

/// <summary>Plays the sounds that buttons share.</summary>
public static class OnyrSystemSEPlayer
{
    private static readonly FrozenDictionary<SystemSEKind, string> seTable = new Dictionary<SystemSEKind, string>
    {
        [SystemSEKind.OK_01] = "se_button",
        [SystemSEKind.CANCEL_01] = "se_buttoncancel",
        [SystemSEKind.OK_02] = "se_button_3",
    }.ToFrozenDictionary();

    /// <summary>Buttons are silent until the first start has fetched the list of sounds.</summary>
    public static void Play(SystemSEKind kind)
    {
        if (OnyrSound.SoundArchive.CpkSoundDataDict.Count == 0) return;
        if (GetResourceName(kind) is { Length: > 0 } cue) OnyrSound.Instance.PlaySE(cue);
    }

    public static string GetResourceName(SystemSEKind kind)
    {
        if (seTable.TryGetValue(kind, out var cue)) return cue;
        Debug.LogError("指定されたSEが見つかりません。: " + kind);
        return "";
    }
}
