using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Tells whether what is carried into its zone is of one kind, by the tags that the thing holds.</summary>
[Saved]
public class KeyTagDetector : Prop
{
    public KeyTag keyTag = null!;
    public bool checkInChildren;
    public FrameworkEventTransform onKeyTagFound = new();
    public FrameworkEvent onKeyTagNotFound = new(); // raised after every check, also after the other

    protected override void Start() => WhenEntered(GetComponent<Zone>(), CheckDraggable);

    public void CheckDraggable(Draggable item) => StartRoutine(IE_Check(item));

    private IEnumerator IE_Check(Draggable item)
    {
        yield return Wait.EndOfFrame;
        if (item == null) yield break;
        List<DataHolderKeyTag> holders = checkInChildren
            ? item.GetComponentsBelow<DataHolderKeyTag>(includeInactive: true)
            : [.. item.GetComponents<DataHolderKeyTag>().Take(1)];
        if (holders.Find(holder => holder.ValueExists(keyTag)) is { } found) onKeyTagFound?.Invoke(found.Transform);
        onKeyTagNotFound?.Invoke();
    }
}
