namespace ONYR.Engine;

/// <summary>A component that knows whether its authored values fit together, such as an atlas and the name of a sprite in it.</summary>
public interface IAuthoredCheck
{
    /// <summary>Asked once the template is complete: names each property that does not fit, and why.</summary>
    void Check(Action<string, string> tell);
}
