/*
 * Carries the game's constants in an answer, grouped by subject; each group is null until filled,
 * so check before reading.
 */
namespace ONYR.Data.WebAPI.Other.Response;

public sealed class GetConstDataResponseData : ApiResponseDataBase
{
    public OnyrConst.AppData? app;
    public OnyrConst.BigBattleData? big_battle;
    public OnyrConst.ChatData? chat;
    public OnyrConst.MaxValueData? max_value;
    public OnyrConst.DeckData? deck;
    public OnyrConst.UnitData? unit;
    public OnyrConst.WeaponData? weapon;
}
