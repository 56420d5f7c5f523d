using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A zone in which things of one kind always point the way that a finger pushes them, as an iron does over an ironing board. The things
/// have to be drawn pointing to the right, and must not be scaled.
/// </summary>
[Saved]
public class DraggableZoneFlip : Prop
{
    public KeyTag? draggableKeyTag; // the kind of things that turn, such as irons

    private readonly Dictionary<GameObject, float> _lastX = []; // of each such thing in the zone

    protected override void Start()
    {
        Zone? zone = GetComponent<Zone>();
        WhenEntered(zone, item =>
        {
            if (IsOfKind(item)) _lastX.TryAdd(item.GameObject, item.Transform.X);
        });
        WhenLeft(zone, item => _lastX.Remove(item.GameObject));
        WhileCarriedOver(zone, FollowPush);
    }

    public void FlipRight(Transform item) => item.LocalScale = item.LocalScale with { X = 1 };

    public void FlipLeft(Transform item) => item.LocalScale = item.LocalScale with { X = -1 };

    /// <summary>Whether a thing is of the kind that turns: either it has the kind as its own tag, or carries the tag in a list.</summary>
    private bool IsOfKind(Draggable item) =>
        item.keyTag == draggableKeyTag || item.GetComponent<DataHolderKeyTag>()?.ValueExists(draggableKeyTag!) == true;

    private void FollowPush(Draggable carried)
    {
        Transform item = carried.Transform;
        if (!_lastX.TryGetValue(item.GameObject, out float lastX)) return;
        if (item.X > lastX && item.LocalScale.X < 0) FlipRight(item);
        else if (item.X < lastX && item.LocalScale.X > 0) FlipLeft(item);
        _lastX[item.GameObject] = item.X;
    }
}
