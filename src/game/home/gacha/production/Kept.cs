/*
 * Counts the rarities from 0, while Rarity starts at 2.
 */
namespace ONYR.UI.Scenes.Myroom.GachaProduction.Const;

public enum RarityIndex { RARE_2, RARE_3, RARE_4 }
