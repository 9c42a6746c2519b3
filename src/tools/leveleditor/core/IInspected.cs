namespace ONYR.Tool.LevelEditor;

/// <summary>A component that takes part in how the inspector shows and changes it.</summary>
public interface IInspected
{
    /// <summary>False for a member that means nothing at the moment.</summary>
    bool Offers(string member);

    /// <summary>The designer has changed a member, or a value of the record.</summary>
    void Edited(string member);
}
