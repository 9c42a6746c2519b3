namespace ONYR.Engine;

/// <summary>How a key was pressed: much may happen in a long frame.</summary>
/// <param name="TypedBefore">How much of the frame's text came before it.</param>
/// <param name="Held">The keys that were down, this one among them.</param>
public readonly record struct KeyContext(int TypedBefore, Key[] Held);
