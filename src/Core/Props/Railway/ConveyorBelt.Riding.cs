namespace Framework.Custom;

// How things lie on the path, and ride along it.
public partial class ConveyorBelt
{
    /// <summary>What happens to a thing that reaches a point of the path. The numbers are saved.</summary>
    public enum ConveyorEndBehaviour
    {
        /// <summary>The thing rides on.</summary>
        CONTINUE = 0,

        /// <summary>The thing stays at the point until the belt is started again.</summary>
        STOP = 1,

        /// <summary>The thing falls off the belt.</summary>
        DROP = 2,

        /// <summary>The thing goes into the exit socket, or falls off if that doesn't take it.</summary>
        RECEIVE = 3,
    }

    /// <summary>Moves a thing to the nearest spot on the path. If the whole path is too far away, the thing stays where it is.</summary>
    public void SetConveyorElement(ConveyorElement element)
    {
        Vector2 foot = element.draggable.Transform.PositionXY - element.FootToPivot;
        if (FindClosestPoint(foot) is not { } closest) return;

        // Two lines of the path meet in the closest point. The thing goes to the one that is nearer.
        int next = GetNextPointIndex(closest);
        int previous = GetPreviousPointIndex(closest);
        Vector2 onNextLine = FindNearestOnLine(PointAt(closest), PointAt(next), foot);
        Vector2 onPreviousLine = FindNearestOnLine(PointAt(closest), PointAt(previous), foot);
        if (Vector2.Distance(foot, onNextLine) < Vector2.Distance(foot, onPreviousLine))
            PutOnLine(element, from: closest, to: next, onNextLine, sortedAs: next);
        else
            PutOnLine(element, from: previous, to: closest, onPreviousLine, sortedAs: previous);
    }

    private void PutOnLine(ConveyorElement element, int from, int to, Vector2 spot, int sortedAs)
    {
        element.previousIndex = from;
        element.nextIndex = to;
        element.draggable.Transform.Position = (spot + element.FootToPivot).WithZ(0);
        element.Sort(movementPoints, sortedAs);
    }

    private static Vector2 FindNearestOnLine(Vector2 start, Vector2 end, Vector2 point)
    {
        Vector2 line = end - start;
        float length = line.Length();
        if (length == 0) return start;
        float distance = Maths.Clamp(Vector2.Dot(point - start, line) / length, 0, length);
        return start + line / length * distance;
    }

    private Vector2 PointAt(int index) => movementPoints[index].transform.PositionXY;

    private int? FindClosestPoint(Vector2 position)
    {
        int? closest = null;
        float leastDistance = MAX_DISTANCE;
        for (int i = 0; i < movementPoints.Length; i++)
        {
            float distance = Vector2.Distance(PointAt(i), position);
            if (distance >= leastDistance) continue;
            closest = i;
            leastDistance = distance;
        }
        return closest;
    }

    private void StartRides()
    {
        isOn = true;
        foreach (ConveyorElement element in conveyorElements) StartRide(element);
    }

    private void StopRides()
    {
        isOn = false;
        foreach (ConveyorElement element in conveyorElements)
        {
            element.Ride?.Kill();
            element.isMoving = false;
        }
    }

    private void RestartRides()
    {
        StopRides();
        StartRides();
    }

    /// <summary>Lets a thing ride to the next point.</summary>
    private void StartRide(ConveyorElement element)
    {
        int target = element.GetTarget(isReversed);
        if (element.isMoving || target < 0 || speed <= 0) return;

        element.isMoving = true;
        Vector2 end = PointAt(target) + element.FootToPivot;
        float seconds = Vector2.Distance(element.draggable.Transform.PositionXY, end) / speed;
        seconds = MathF.Max(seconds, Time.Delta); // if all points were at one spot, rides without length would follow each other for ever
        element.Ride = element.draggable.Transform.TweenPosition(end.WithZ(0), seconds)
            .Eased(movementPoints[target].movementEase).WhenComplete(() => Arrive(element, target));
    }

    private void Arrive(ConveyorElement element, int reached)
    {
        element.previousIndex = isReversed ? GetPreviousPointIndex(reached) : reached;
        element.nextIndex = isReversed ? reached : GetNextPointIndex(reached);
        element.isMoving = false;
        element.Sort(movementPoints, reached);

        MovementPoint point = movementPoints[reached];
        Draggable item = element.draggable;
        switch (point.conveyorEndBehaviour)
        {
            case ConveyorEndBehaviour.CONTINUE:
                StartRide(element);
                break;
            case ConveyorEndBehaviour.DROP:
                itemsSocket.TryToRemove(item, drop: true);
                break;
            case ConveyorEndBehaviour.RECEIVE:
                itemsSocket.TryToRemove(item, drop: true);
                exitSocket.OrNone()?.TryToReceive(item.GameObject);
                break;
        }
        point.onDraggableReachPoint?.Invoke(item.Transform);
    }

    /// <summary>A corner of the path.</summary>
    [Saved]
    public class MovementPoint
    {
        public Transform transform = null!;
        public int sortingIndex; // the sorting order of things that are at the point or ride to it
        public Ease movementEase = Ease.Linear; // of the ride to the point
        public ConveyorEndBehaviour conveyorEndBehaviour;
        public FrameworkEventTransform? onDraggableReachPoint = new();
    }

    /// <summary>A thing on the belt. It lies between two points of the path.</summary>
    [Saved]
    public class ConveyorElement(Draggable draggable, int nextIndex, int previousIndex)
    {
        internal const int NO_POINT = -1; // the index for a thing that doesn't lie on the path yet

        public bool isMoving;
        public Draggable draggable = draggable;
        public int nextIndex = nextIndex; // of the point that is ahead on a forward ride
        public int previousIndex = previousIndex; // of the point that is ahead on a ride backwards
        public Vector2 initialPosition = draggable.Transform.PositionXY; // where the thing was put on the belt
        public SortingGroup? sortingGroup = draggable.sortingGroup;

        public ConveyorElement(Draggable draggable) : this(draggable, 0, 0) { }

        /// <summary>The way from the thing's foot, which is on the path, up to its pivot.</summary>
        internal Vector2 FootToPivot => new(0, MathF.Abs(draggable.Transform.Y - draggable.draggableCollider.Bounds.Min.Y));

        internal Tween? Ride { get; set; }

        /// <summary>Returns the index of the point to which the thing rides.</summary>
        internal int GetTarget(bool isReversed) => isReversed ? previousIndex : nextIndex;

        /// <summary>Puts the thing before or behind the parts of the belt, as it is right at a point.</summary>
        internal void Sort(MovementPoint[] points, int index)
        {
            if (index >= 0) sortingGroup.OrNone()?.SortingOrder = points[index].sortingIndex;
        }
    }
}
