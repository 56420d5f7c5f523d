using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The space over an ironing board, in which an iron always points the way that a finger pushes it. The iron has to be drawn pointing to
/// the right.
/// </summary>
[Saved]
public class DraggableZoneFlip : Prop
{
    public KeyTag? draggableKeyTag; // the kind of thing that turns, such as irons

    private readonly Dictionary<GameObject, float> _lastX = []; // of each iron that is in the zone

    protected override void Start()
    {
        Zone? zone = GetComponent<Zone>();
        WhenEntered(zone, item =>
        {
            if (IsOfKind(item)) _lastX.TryAdd(item.GameObject, item.Transform.X);
        });
        WhenLeft(zone, item => _lastX.Remove(item.GameObject));
        WhenCarriedOver(zone, FollowPush);
    }

    public void FlipRight(Transform item) => item.LocalScale = item.LocalScale with { X = 1 };

    public void FlipLeft(Transform item) => item.LocalScale = item.LocalScale with { X = -1 };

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
