namespace Framework.Extensions;

/// <summary>
/// Lets only some items into the socket on the same object. There is a list of names, of ages, or of values that an item can hold in a
/// <see cref="DataHolderBase{T}"/>. The items on the list are either the only ones that may come in, or the only ones that may not.
/// </summary>
[Saved]
public class SocketLimiter : Behaviour
{
    public LimitingType limitingType; // which of the lists below counts; the others are ignored
    public FilteringType filteringType; // for ByName and ByCharacterAge: whether the list lets items in or keeps them out
    public FilteringType dhFiltering; // for ByDataHolder: whether the list lets items in or keeps them out
    public DataHolderType dataHolderType; // for ByDataHolder: the type of the values

    // For ByName. An item must have the whole name if nameStrict is true at the same index. If not, a part will do, in capitals or not.
    public string[] nameList = [];
    public bool[] nameStrict = []; // may be shorter than nameList

    // For ByDataHolder. The type of the values decides which list counts.
    public KeyTag[] keyTagList = [];
    public string[] stringList = [];
    public bool[] boolList = [];
    public int[] intList = [];
    public Color[] colorList = [];

    public CharacterAge[] ageList = []; // for ByCharacterAge

    private Socket? _socket;

    public enum LimitingType { ByDataHolder = 0, ByName = 1, ByCharacterAge = 2 }

    /// <summary>Whether all items may come in, only those on the list, or only the others.</summary>
    public enum FilteringType { Disabled = 0, Include = 1, Exclude = 2 }

    public enum DataHolderType { KeyTag = 0, String = 1, Bool = 2, Int = 3, Color = 4 }

    /// <summary>Returns whether an item may come in.</summary>
    public bool Filter(SocketHandlerBase item, ZoneEventData? zoneData, DraggableEventData? dragData) => limitingType switch
    {
        LimitingType.ByCharacterAge => GenericFiltering(ageList.Length, index => HasAge(item, ageList[index])),
        LimitingType.ByName => GenericFiltering(nameList.Length, index => HasName(item, index)),
        LimitingType.ByDataHolder => Passes(dhFiltering, isListed: HoldsListedValue(item)),
        _ => true,
    };

    /// <summary>Returns whether an item may come in, going by a list of names or ages.</summary>
    /// <param name="count">The length of the list.</param>
    /// <param name="matches">Returns whether the item matches the entry with an index.</param>
    public bool GenericFiltering(int count, Func<int, bool> matches)
    {
        if (!NeedsCheck(filteringType, count)) return true;
        bool isListed = Enumerable.Range(0, count).Any(matches);
        return Passes(filteringType, isListed);
    }

    /// <summary>Returns whether a list can keep any item out. An empty list of items that may not come in can't.</summary>
    /// <param name="count">The length of the list.</param>
    public bool NeedsCheck(FilteringType type, int count) => type switch
    {
        FilteringType.Disabled => false,
        FilteringType.Exclude => count > 0,
        _ => true,
    };

    protected override void WhenCreated()
    {
        if (this.GetComponent(out _socket)) _socket.shouldReceiveSocketHandler += Filter;
        else Debug.LogError($"Socket not found for SocketLimiter on <b>{Transform}</b>.");
    }

    protected override void WhenDestroyed() => _socket?.shouldReceiveSocketHandler -= Filter;

    /// <summary>Returns whether a list lets an item in.</summary>
    /// <param name="isListed">Whether the item is on the list.</param>
    private static bool Passes(FilteringType type, bool isListed) => type switch
    {
        FilteringType.Disabled => true,
        FilteringType.Include => isListed,
        FilteringType.Exclude => !isListed,
        _ => false,
    };

    private static bool HasAge(SocketHandlerBase item, CharacterAge age) => item.GetComponent<CharacterController>()?.age == age;

    /// <summary>Returns whether an item has the name at an index of the list.</summary>
    private bool HasName(SocketHandlerBase item, int index)
    {
        if (nameList[index] is not { } name) return false;
        bool mustBeWholeName = nameStrict.ElementAtOrDefault(index);
        return mustBeWholeName ? item.Name == name : item.Name.Contains(name, StringComparison.OrdinalIgnoreCase);
    }

    private bool HoldsListedValue(SocketHandlerBase item) => dataHolderType switch
    {
        DataHolderType.KeyTag => HoldsAny(item.GetComponent<DataHolderKeyTag>(), keyTagList),
        DataHolderType.String => HoldsAny(item.GetComponent<DataHolderString>(), stringList),
        DataHolderType.Bool => HoldsAny(item.GetComponent<DataHolderBool>(), boolList),
        DataHolderType.Int => HoldsAny(item.GetComponent<DataHolderInt>(), intList),
        DataHolderType.Color => HoldsAny(item.GetComponent<DataHolderColor>(), colorList),
        _ => false,
    };

    private static bool HoldsAny<T>(DataHolderBase<T>? holder, T[] values) => holder != null && values.Any(holder.ValueExists);
}
