namespace ONYR.UI.Common.Window;

/// <summary>What players see while contents are downloaded.</summary>
public enum ContentsDownloadWindowType { START_UP = 0, FIRST_SCINARIO = 1, UNIT_INTRODUCTION = 2, UPDATE_FILE_CHECK = 3 }

public sealed class AppDataUpdateWindowParameter : WindowParameterBase
{
    public ContentsDownloadWindowType windowUIType { get; set; } = ContentsDownloadWindowType.UNIT_INTRODUCTION;

    /// <summary>Files to come; the progress counts up to it.</summary>
    public int totalDownLoadContentsNum { get; set; }
}
