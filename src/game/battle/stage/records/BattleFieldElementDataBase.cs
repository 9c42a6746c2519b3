namespace ONYR.Battle.Stage;

/// <summary>Something that a battle field holds.</summary>
public abstract class BattleFieldElementDataBase(StageObjectType kind) : ObjectDataBase
{
    public StageObjectType type = kind;

    /// <summary>Starts hidden; an event shows it.</summary>
    public bool isAppearanceObject;
    public int battleFieldIndex = StageDataDefine.NOT_BELONGS_TO_BATTLE_FIELD_INDEX;
}
