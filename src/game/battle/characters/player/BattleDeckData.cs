namespace ONYR.UI.Utility.Battle;

/// <summary>What a unit is built from for a fight: itself, its weapon, its skills and its abilities.</summary>
public sealed class BattleDeckData
{
    /// <summary>A skill that a developers' scene puts into a slot, past the master tables.</summary>
    public sealed class TestWeaponData
    {
        public int actionSkillId, skillControllerId;
    }

    public int unitId, weaponId, skillParameterId1, skillParameterId2, skillParameterId3;

    /// <summary>None leaves the choice to the deck's computed view, or to the master tables.</summary>
    public List<MasterAbilityData>? abilityList;
    public List<TestWeaponData> testWeaponData = [];

    /// <summary>Stays empty without a deck.</summary>
    public BattleDeckData(UserDeckData? userDeck, int unitId)
    {
        if (userDeck is null) return;
        weaponId = UserData.Player.GetWeaponData(userDeck.main_user_weapon_id)?.weapon_id ?? 0;
        this.unitId = unitId;
        SetupSkillParameter();
    }

    public BattleDeckData(int unitId, int weaponId)
    {
        (this.unitId, this.weaponId) = (unitId, weaponId);
        SetupSkillParameter();
    }

    /// <summary>Takes the unit's first three skills.</summary>
    public void SetupSkillParameter()
    {
        var skills = MasterData.CreateSkillParameterListFromUnitId(unitId);
        if (skills.Count > 0) skillParameterId1 = skills[0].skill_parameter_id;
        if (skills.Count > 1) skillParameterId2 = skills[1].skill_parameter_id;
        if (skills.Count > 2) skillParameterId3 = skills[2].skill_parameter_id;
    }
}
