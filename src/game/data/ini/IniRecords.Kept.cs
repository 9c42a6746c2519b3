namespace ONYR.Data.Ini;

// The sections of GetIniAllResponseData with double values. The server's answer has float values, so nothing fills these.

public sealed class IniAppData
{
    public SwitchingTime? SWITCHING_TIME;

    public sealed class SwitchingTime { public string? DAY; }
}

public sealed class IniGachaData
{
    public WeaponDisplayRate? WEAPON_DISPLAY_RATE;

    public sealed class WeaponDisplayRate { public double RARE, SUPER_RARE, DOUBLESUPER_RARE, LEGEND_RARE; }
}

public sealed class IniWeaponData
{
    public SubWeaponRarityCoefficient? SUB_WEAPON_RARITY_COEFFICIENT;
    public double BUILDUP_ATTRIBUTE_BONUS;

    public sealed class SubWeaponRarityCoefficient { public double NORMAL, RARE, S_RARE, SS_RARE, L_RARE; }
}
