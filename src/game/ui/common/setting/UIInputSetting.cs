namespace ONYR.UI.Common.Setting;

/// <summary>Gives the text field on its object the limit of a kind of text.</summary>
public sealed partial class UIInputSetting : Component
{
    [Authored] public CharLimitType CharLimitType { get; set; }

    public void UpdateCharLimit()
    {
        if (GetComponent<TextInput>() is not TextInput input)
        {
            Debug.LogWarning("UIInputのコンポーネントがありません");
            return;
        }
        // Framed, to be found in a long log.
        Debug.Log(new string('*', 70));
        Debug.Log("charLimitType=" + CharLimitType);
        Debug.Log(new string('-', 54));
        input.CharacterLimit = (int)CharLimitType;
    }

    protected override void Started() => UpdateCharLimit();
}
