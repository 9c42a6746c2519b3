/*
 * Holds the settings in three sections, each with its own nested class for a group of values.
 * Sections and groups may be null, so both need a check before a value is read. A number of 0 may
 * just mean that nothing was set, as in the canned answer.
 */
namespace ONYR.Data.WebAPI.IniSender.Response;

/// <summary>The server's settings. Nobody asks for them at present.</summary>
public sealed class GetIniAllResponseData : ApiResponseDataBase
{
    public IniAppData? app;
    public IniGachaData? gacha;
    public IniWeaponData? weapon;

    public sealed class IniAppData
    {
        public SwitchingTime? SWITCHING_TIME;

        public sealed class SwitchingTime { public string? DAY; }
    }

    public sealed class IniGachaData
    {
        public WeaponDisplayRate? WEAPON_DISPLAY_RATE;

        public sealed class WeaponDisplayRate { public float RARE, SUPER_RARE, DOUBLESUPER_RARE, LEGEND_RARE; }
    }

    public sealed class IniWeaponData
    {
        public SubWeaponRarityCoefficient? SUB_WEAPON_RARITY_COEFFICIENT;
        public float BUILDUP_ATTRIBUTE_BONUS;

        public sealed class SubWeaponRarityCoefficient { public float NORMAL, RARE, S_RARE, SS_RARE, L_RARE; }
    }
}
