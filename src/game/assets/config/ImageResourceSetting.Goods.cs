/*
 * Builds the picture names for weapons, skills and goods. When only a goods type and an id are
 * known, GetGoodsThumbName and GetGoodsDetailImageName look the type up in MasterData and pass the
 * id to the method for its kind. Kinds without a case there get a name made from the type's code
 * or from the item id. A new kind with pictures of its own needs a case in both.
 */
namespace ONYR.Config;

// The pictures of weapons, skills and goods.
public static partial class ImageResourceSetting
{
    public static class Skill
    {
        public static string GetSkillTypeSpriteName(bool isMagic) => isMagic ? "txt_status_special" : "txt_physics";
    }

    /// <summary>
    /// Inside this class the bare names Weapon and Skill mean the nested classes, which hide those
    /// directly under ImageResourceSetting.
    /// </summary>
    public static class Arms
    {
        public static class Weapon
        {
            public static string GetWeaponDetailTextureName(int weaponId) => $"b{weaponId}";
            public static string GetWeaponTypeIconName(int attributeNo, int armsActionType) =>
                $"icon_weapon_type_{attributeNo}_{armsActionType}";
        }

        public static class Skill
        {
            /// <summary>
            /// Padded to nine digits: 12 gives "thumb_skill_000000012".
            /// </summary>
            public static string GetSkillBattleThumbTextureName(int skillId) => $"thumb_skill_{skillId:D9}";
        }
    }

    public static partial class Weapon
    {
        /// <summary>
        /// The position is the attribute's number, from 1 for fire to 6 for none. Changing the
        /// order changes the icons of units, enemies and weapons alike.
        /// </summary>
        private static readonly string[] attributes = ["", "fire", "water", "wind", "light", "dark", "none"];

        public static string GetWeaponDetailTextureName(int weaponId) => $"b{weaponId}";
        public static string GetWeaponLargeTextureName(int weaponId) => $"a{weaponId}";
        public static string GetWeaponThumbTextureName(int weaponId) => $"thumb_arms_{weaponId}";
        /// <summary>
        /// 2 gives "icon_01water". For 0, a negative number or one past the end nothing is added,
        /// which leaves "icon_01".
        /// </summary>
        public static string GetAttributeIconName(int attribute) => "icon_01" + attributes.ElementAtOrDefault(attribute);
        /// <summary>The 7 stands for any attribute.</summary>
        public static string GetWeaponTypeIconSpriteName(int weaponTypeId) => $"icon_weapon_type_7_{weaponTypeId}";
        public static string GetAttributeAndWeaponTypeIconSpriteName(int attributeId, int weaponTypeId) =>
            $"icon_weapon_type_{attributeId}_{weaponTypeId}";
        public static string GetMysteriesTypeSpriteName(bool isMagic) => Skill.GetSkillTypeSpriteName(isMagic);
        /// <summary>
        /// Grades 1 to 5 become the letters a to e, so 3 gives "icon_weapon_proper_c". Other grades
        /// leave the bare beginning.
        /// </summary>
        public static string GetMysteriesIncreaseGradeSpriteName(int grade) =>
            "icon_weapon_proper_" + (grade is >= 1 and <= 5 ? (char)('a' + grade - 1) : "");
        public static string GetMysterieseffectTypeGraphTextureName(int effectType) => $"mysteries_effect_type_graph_{effectType}";
        public static string GetSelectButtonBaseName(bool isSelect) => isSelect ? "btnbase1_s_gn" : "btnbase1_s_wh";
        public static string GetSelectButtonTextName(bool isSelect) => isSelect ? "btntxt_on_select" : "btntxt_off_select";
        public static string GetWeaponBuildupMenuBackGroundTextureName() => "bg_weaponbuildup";
    }

    public static partial class Goods
    {
        public static string GetGoodsThumbName(int goodsTypeId, int goodsId)
        {
            // Checked before the switch, because the last arm reads the code from the definition.
            if (MasterData.GetGoodsTypeDefine(goodsTypeId) is not { } define) return "";
            // Money, coins and souls have one picture each, so their id is ignored. The last arm
            // pads the id to eight digits: code "x" and id 12 give "thumb_x_00000012".
            return define.Kind switch
            {
                GoodsTypeKind.UNIT => Unit.GetUnitThumbTextureName(goodsId),
                GoodsTypeKind.WEAPON => ImageResourceSetting.Weapon.GetWeaponThumbTextureName(goodsId),
                GoodsTypeKind.MONEY => Money.GetMoneyThumbName(),
                GoodsTypeKind.COIN => Coin.GetCoinThumbName(),
                GoodsTypeKind.MATERIAL_ITEM => MaterialItem.GetMaterialItemThumbName(goodsId),
                GoodsTypeKind.GACHA_TICKET => GachaTicket.GetTicketThumbName(goodsId),
                GoodsTypeKind.SOUL => Soul.GetSoulThumbName(),
                _ => $"thumb_{define.MasterGoodsType.code}_{goodsId:D8}",
            };
        }

        /// <summary>
        /// The null arm stands for an unknown goods type; without it the last arm would give such a
        /// type an item's name. Units and material items have no case here, so they get "item_" and
        /// their id.
        /// </summary>
        public static string GetGoodsDetailImageName(int goodsTypeId, int goodsId) =>
            MasterData.GetGoodsTypeDefine(goodsTypeId)?.Kind switch
            {
                null => "",
                GoodsTypeKind.WEAPON => Arms.Weapon.GetWeaponDetailTextureName(goodsId),
                GoodsTypeKind.MONEY => Money.GetMoneyDetailImageName(),
                GoodsTypeKind.COIN => Coin.GetCoinDetailImageName(),
                GoodsTypeKind.GACHA_TICKET => GachaTicket.GetTicketDetailName(goodsId),
                GoodsTypeKind.SOUL => Soul.GetSoulDetailImageName(),
                _ => GetItemDetailImageName(goodsId),
            };

        public static string GetItemDetailImageName(int itemId) => $"item_{itemId}";

        public static class Money
        {
            public static string GetMoneyThumbName() => "thumb_item_money";
            public static string GetMoneyDetailImageName() => "item_money";
        }

        public static class Coin
        {
            public static string GetCoinThumbName() => "thumb_item_coin";
            public static string GetCoinDetailImageName() => "item_coin";
        }

        public static class Soul
        {
            public static string GetSoulThumbName() => "thumb_item_soul";
            public static string GetSoulDetailImageName() => "item_soul";
        }

        public static class GachaTicket
        {
            /// <summary>
            /// The name holds the image id from the ticket's master data and not the ticket's own
            /// id, so several tickets can share a picture. If there are no tickets at all, the id
            /// is null and the name ends after the last underscore.
            /// </summary>
            public static string GetTicketThumbName(int ticketId) => $"thumb_item_gacha_ticket_{ImageOf(ticketId)}";
            public static string GetTicketDetailName(int ticketId) => $"item_gacha_ticket_{ImageOf(ticketId)}";

            /// <summary>An unknown ticket looks like the first.</summary>
            private static int? ImageOf(int ticketId) =>
                (MasterData.GachaTicket.GetSpecifiedMaster(ticketId) ?? MasterData.GachaTicket.Values.FirstOrDefault())
                    ?.gacha_ticket_image_id;
        }

        public static partial class MaterialItem
        {
            public static string GetMaterialItemThumbName(int materialItemId) => $"thumb_item_{materialItemId}";
            /// <summary>
            /// Inserts the number as given, without the master data lookup that GachaTicket makes.
            /// </summary>
            public static string GetMaterialItemGachaTicketThumbName(int ticketId) => $"thumb_item_gacha_ticket_{ticketId}";
        }
    }
}
