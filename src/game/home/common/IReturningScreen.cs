namespace ONYR.UI.Scenes.Myroom;

/// <summary>A screen that knows its own way back. The title bar's arrow then asks it, not the navigator.</summary>
public interface IReturningScreen
{
    void OnClickReturnButton();
}
