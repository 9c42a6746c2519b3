namespace ONYR.UI.Common.Const;

/// <summary>The phases of a production. Tweens know the first and the third: bringing something in, and taking it out.</summary>
public enum ProductType
{
    INVALID = 0,
    START_PRODUCT = 1,
    START_PRODUCT_FINISH = 2,
    END_PRODUCT = 3,
    END_PRODUCT_FINISH = 4,
}
