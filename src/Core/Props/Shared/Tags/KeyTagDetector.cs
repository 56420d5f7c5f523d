using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Finds out whether a thing that a finger carries into its zone is of a certain kind, such as a wrench. Things say their kinds with tags
/// (<see cref="DataHolderKeyTag"/>).
/// </summary>
[Saved]
public class KeyTagDetector : Prop
{
    public KeyTag keyTag = null!; // the kind that is looked for
    public bool checkInChildren; // whether things inside the carried one count as well, such as those in somebody's hands
    public FrameworkEventTransform onKeyTagFound = new(); // passes on the thing that is of the kind
    public FrameworkEvent onKeyTagNotFound = new(); // in spite of its name, raised after every check

    protected override void Start() => WhenEntered(GetComponent<Zone>(), CheckDraggable);

    /// <summary>Checks a thing at the end of this frame.</summary>
    public void CheckDraggable(Draggable item) => StartRoutine(IE_Check(item));

    private IEnumerator IE_Check(Draggable item)
    {
        yield return Wait.EndOfFrame;
        if (item == null) yield break;
        if (FindTagged(item) is { } found) onKeyTagFound?.Invoke(found.Transform);
        onKeyTagNotFound?.Invoke();
    }

    private DataHolderKeyTag? FindTagged(Draggable item)
    {
        if (checkInChildren)
            return item.GetComponentsBelow<DataHolderKeyTag>(includeInactive: true).Find(holder => holder.ValueExists(keyTag));
        return item.GetComponent<DataHolderKeyTag>() is { } own && own.ValueExists(keyTag) ? own : null;
    }
}
