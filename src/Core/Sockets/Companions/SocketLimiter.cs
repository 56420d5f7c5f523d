namespace Framework.Extensions;

/// <summary>Lets only some items into the socket beside it, by a value that they hold, by their name or by a person's age.</summary>
[Saved]
public class SocketLimiter : Behaviour
{
    public LimitingType limitingType;
    public FilteringType filteringType; // for names and ages
    public FilteringType dhFiltering; // for values that items hold
    public DataHolderType dataHolderType;
    public string[] nameList = [];
    public bool[] nameStrict = []; // for each name, whether it must be the item's whole name, and not just a part in any case
    public KeyTag[] keyTagList = [];
    public string[] stringList = [];
    public bool[] boolList = [];
    public int[] intList = [];
    public Color[] colorList = [];
    public CharacterAge[] ageList = [];

    private Socket? socket;

    public enum LimitingType { ByDataHolder = 0, ByName = 1, ByCharacterAge = 2 }

    /// <summary>Whether all items may come in, only those that are listed, or only the others.</summary>
    public enum FilteringType { Disabled = 0, Include = 1, Exclude = 2 }

    public enum DataHolderType { KeyTag = 0, String = 1, Bool = 2, Int = 3, Color = 4 }

    /// <summary>Returns whether an item may come in.</summary>
    public bool Filter(SocketHandlerBase item, ZoneEventData? zoneData, DraggableEventData? dragData) => limitingType switch
    {
        LimitingType.ByCharacterAge => GenericFiltering(ageList?.Length ?? 0, i => AgeOf(item) == ageList![i]),
        LimitingType.ByName => GenericFiltering(nameList?.Length ?? 0, i => HasName(item, i)),
        LimitingType.ByDataHolder => Passes(dhFiltering, isListed: HoldsListedValue(item)),
        _ => true,
    };

    /// <summary>Returns whether an item may come in, going by a list of names or ages.</summary>
    /// <param name="count">The length of the list.</param>
    /// <param name="matches">Returns whether the item matches the entry with an index.</param>
    public bool GenericFiltering(int count, Func<int, bool> matches) =>
        !NeedsCheck(filteringType, count) || Passes(filteringType, isListed: Enumerable.Range(0, count).Any(matches));

    /// <summary>Returns whether a list of some length can keep items out at all.</summary>
    public bool NeedsCheck(FilteringType type, int count)
    {
        if (type == FilteringType.Disabled) return false;
        return type != FilteringType.Exclude || count > 0;
    }

    protected override void WhenCreated()
    {
        if (this.GetComponent(out socket)) socket.shouldReceiveSocketHandler += Filter;
        else Debug.LogError($"Socket not found for SocketLimiter on <b>{Transform}</b>.");
    }

    protected override void WhenDestroyed() => socket?.shouldReceiveSocketHandler -= Filter;

    private static bool Passes(FilteringType type, bool isListed) => type switch
    {
        FilteringType.Disabled => true,
        FilteringType.Include => isListed,
        FilteringType.Exclude => !isListed,
        _ => false,
    };

    private static CharacterAge? AgeOf(SocketHandlerBase item) => item.GetComponent<CharacterController>()?.age;

    private bool HasName(SocketHandlerBase item, int index)
    {
        if (nameList[index] is not { } name) return false;
        bool isStrict = nameStrict?.ElementAtOrDefault(index) ?? false;
        return isStrict ? item.Name == name : item.Name.Contains(name, StringComparison.OrdinalIgnoreCase);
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

    private static bool HoldsAny<T>(DataHolderBase<T>? holder, T[]? values) =>
        holder != null && (values ?? []).Any(holder.ValueExists);
}
