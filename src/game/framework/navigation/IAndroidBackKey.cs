namespace ONYR.UI.Common.Interaction;

/// <summary>A component that acts on the back key.</summary>
public interface IAndroidBackKey
{
    void OnBackKey();
}
