namespace ONYR.Data.Code;

/// <summary>What a unit fights with. <see cref="WeaponType"/> has the same numbers.</summary>
public enum WeaponKind { NONE, SWORD, LANCE, BOW }

/// <summary>The attribute of an attack, numbered like that of a unit.</summary>
public enum WeaponAttributeKind { ALL, FIRE, WATER, WIND, LIGHT, DARK, NONE }
