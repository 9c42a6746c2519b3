namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>A list in the server's order. It is empty until the first answer.</summary>
public abstract class ChallengeClientDataListBase<T> : ChallengeClientDataBase
{
    protected List<T> DataList { get; set; } = [];

    public int Count => DataList.Count;

    /// <summary>How many rewards wait.</summary>
    public int NoticeCount { get; protected set; }

    public T this[int index] => DataList[index];

    public T[] ToArray() => [.. DataList];

    public virtual void Release() => (DataList, NoticeCount) = ([], 0);
}
