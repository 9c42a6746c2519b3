namespace ONYR.UI.Common.Setting;

public partial class UIInputSetting
{
    /// <summary>A number that is no kind's limit changes nothing.</summary>
    public void UpdateCharLimitType(int limitType)
    {
        if (Enum.IsDefined((CharLimitType)limitType)) CharLimitType = (CharLimitType)limitType;
        UpdateCharLimit();
    }
}
