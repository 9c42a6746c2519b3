namespace ONYR.Engine;

/// <summary>A component that can keep what is below it from being clicked, such as a window that is still opening.</summary>
public interface IClickGate
{
    bool LetsClicksThrough { get; }
}
