namespace ONYR.UI.Utility.Battle;

public enum InsertType { DEFAULT, MISSION }

public enum MissionCompleteResultType { NONE, SUCCESS, FAILURE }

/// <summary>A notice for the middle of the screen. Its routines are started, not waited for.</summary>
public sealed class CenterInformationData
{
    public InsertType insertType;

    /// <summary>False once it has been shown. Nobody reads it at present.</summary>
    public bool isValid = true;

    public string informationText = "";
    public string seName = "";
    public IEnumerator? onStartInsertRoutine, onDisplayCenterRoutine, onCompleteInsertRoutine;
}
