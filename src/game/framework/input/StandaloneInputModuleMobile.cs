namespace Plovak.Brova.Client.Input;

/// <summary>Tells widgets from the world under a finger. The engine itself makes events of touches, wheel and keys.</summary>
public static class StandaloneInputModuleMobile
{
    public static bool IsPointerOverSceneObject(int pointerId)
    {
        foreach (var touch in ONYR.Engine.Input.Touches)
            if (touch.Id == pointerId) return TouchTest.At(touch.Position) is not null;
        return false;
    }
}
