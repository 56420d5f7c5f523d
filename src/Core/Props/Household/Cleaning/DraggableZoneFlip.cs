using Framework.Extensions;

namespace Framework.Custom;

/// <summary>An iron over its board: things of one kind, drawn facing right, face the way they are dragged there.</summary>
[Saved]
public class DraggableZoneFlip : Prop
{
    public KeyTag? draggableKeyTag;

    private readonly Dictionary<GameObject, float> _lastX = [];

    protected override void Start()
    {
        Zone? zone = GetComponent<Zone>();
        WhenEntered(zone, item =>
        {
            if (IsOfKind(item)) _lastX.TryAdd(item.GameObject, item.Transform.X);
        });
        WhenLeft(zone, item => _lastX.Remove(item.GameObject));
        WhenCarriedOver(zone, Turn);
    }

    public void FlipRight(Transform item) => item.LocalScale = item.LocalScale with { X = 1 };

    public void FlipLeft(Transform item) => item.LocalScale = item.LocalScale with { X = -1 };

    private bool IsOfKind(Draggable item) =>
        item.keyTag == draggableKeyTag || item.GetComponent<DataHolderKeyTag>()?.ValueExists(draggableKeyTag!) == true;

    private void Turn(Draggable carried)
    {
        Transform item = carried.Transform;
        if (!_lastX.TryGetValue(item.GameObject, out float before)) return;
        if (item.X > before && item.LocalScale.X < 0) FlipRight(item);
        else if (item.X < before && item.LocalScale.X > 0) FlipLeft(item);
        _lastX[item.GameObject] = item.X;
    }
}
