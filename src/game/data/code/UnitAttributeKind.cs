/*
 * Numbers attributes from 1, leaving 0 for ALL.
 */
namespace ONYR.Data.Code;

public enum UnitAttributeKind { ALL, FIRE, WATER, WIND, LIGHT, DARK, NONE }
