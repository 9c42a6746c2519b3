namespace ONYR.Battle.Stage;

/// <summary>What an object of a stage is, by its tag.</summary>
public enum Tag { Player, Background, Enemy, Boss, Static, Movable, Gadget, Item, Gate, Untagged }

/// <summary>Small operations on the objects of a stage.</summary>
public static partial class StageUtil
{
}
