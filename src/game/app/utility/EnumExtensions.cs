using Core.Extensions;

namespace ONYR.Common;

public static class EnumExtensions
{
    /// <summary>The member's name as a class has it: BIG_BATTLE gives "BigBattle".</summary>
    public static string SnakeToPascalCase(this Enum value) => value.ToString().SnakeToPascalCase();
}
