/*
 * Shows an enemy's normal face; with no enemy, or one with id 0, EnemyId is 0 and Show gets no
 * name.
 */
namespace ONYR.UI.Scenes.Myroom;

public sealed class EnemyIcon : PictureIcon
{
    public int EnemyId { get; private set; }

    public void Setup(MasterEnemyData? masterEnemy, int iconSize, int depth)
    {
        EnemyId = masterEnemy?.enemy_id ?? 0;
        Show(EnemyId == 0 ? null : ImageResourceSetting.Unit.GetUnitFacialExpressionThumbTextureName(EnemyId,
            (int)FacialExpressionType.NORMAL), iconSize, depth);
    }
}
