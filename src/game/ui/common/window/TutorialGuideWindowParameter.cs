using static ONYR.Data.Const.TutorialConst;

namespace ONYR.UI.Common.Window;

/// <summary>Which tutorials are explained, and what happens afterwards.</summary>
public sealed class TutorialGuideWindowParameter : WindowParameter
{
    public GuideWindowType guideWindowType { get; set; }
    public Action? onClickOkButton { get; set; }

    /// <summary>A single one; it replaces the list.</summary>
    public MasterTutorialData? tutorialMasterData { get; set; }
    public List<MasterTutorialData>? tutorialMasterDatas { get; set; }

    /// <summary>The server is told that the player knows them now.</summary>
    public bool isAutoProgressUpdate { get; set; }
}

/// <summary>Which tutorials have become available. What is set is passed on to the guide that follows.</summary>
public sealed class TutorialUnlockWindowParameter : WindowParameter
{
    public Action? onClickOkButton { get; set; }
    public List<MasterTutorialData>? tutorialMasterDatas { get; set; }
    public bool isAutoProgressUpdate { get; set; }
}
