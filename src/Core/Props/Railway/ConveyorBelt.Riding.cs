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

    /// <summary>
    /// Moves a thing to the nearest spot on the path, and doesn't let it ride yet. If the whole path is too far away, the thing stays where
    /// it is.
    /// </summary>
    public void SetConveyorElement(ConveyorElement element)
    {
        Vector2 foot = element.draggable.Transform.PositionXY - element.FootToPivot;
        if (FindClosestPoint(foot) is not { } closest) return;

        // Two lines of the path meet in the closest point. The thing goes to the nearer one.
        int next = GetNextPointIndex(closest);
        int previous = GetPreviousPointIndex(closest);
        Vector2 onNextLine = FindNearestOnLine(PointAt(closest), PointAt(next), foot);
        Vector2 onPreviousLine = FindNearestOnLine(PointAt(closest), PointAt(previous), foot);
        bool goesToNextLine = Vector2.Distance(foot, onNextLine) < Vector2.Distance(foot, onPreviousLine);

        element.previousIndex = goesToNextLine ? closest : previous;
        element.nextIndex = goesToNextLine ? next : closest;
        Vector2 newFoot = goesToNextLine ? onNextLine : onPreviousLine;
        element.draggable.Transform.Position = (newFoot + element.FootToPivot).WithZ(0);

        // Until the thing reaches a point or SortAll is called, it is drawn as at the far end of its line, whichever way the belt runs.
        int farEnd = goesToNextLine ? next : previous;
        element.TakeSortingOrder(movementPoints, farEnd);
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

    /// <summary>Returns the index of the point of the path that is closest to a position, or null if all are too far away.</summary>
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
        if (element.isMoving || target == ConveyorElement.NO_POINT || speed <= 0) return;

        element.isMoving = true;
        Vector2 end = PointAt(target) + element.FootToPivot;
        float seconds = Vector2.Distance(element.draggable.Transform.PositionXY, end) / speed;

        // A ride takes at least a frame. If all points were at one spot, rides that end at once would start each other without end.
        seconds = MathF.Max(seconds, Time.Delta);
        element.Ride = element.draggable.Transform.TweenPosition(end.WithZ(0), seconds)
            .Eased(movementPoints[target].movementEase).WhenComplete(() => Arrive(element, target));
    }

    /// <summary>A thing has reached a point. The thing rides on, stops or leaves the belt, as the point says.</summary>
    private void Arrive(ConveyorElement element, int reached)
    {
        element.previousIndex = isReversed ? GetPreviousPointIndex(reached) : reached;
        element.nextIndex = isReversed ? reached : GetNextPointIndex(reached);
        element.isMoving = false;
        element.TakeSortingOrder(movementPoints, reached);

        MovementPoint point = movementPoints[reached];
        Draggable item = element.draggable;
        switch (point.conveyorEndBehaviour)
        {
            case ConveyorEndBehaviour.CONTINUE:
                StartRide(element);
                break;
            case ConveyorEndBehaviour.STOP:
                break;
            case ConveyorEndBehaviour.DROP or ConveyorEndBehaviour.RECEIVE:
                itemsSocket.TryToRemove(item, drop: true);
                bool leadsToExit = point.conveyorEndBehaviour == ConveyorEndBehaviour.RECEIVE;
                if (leadsToExit) exitSocket.OrNone()?.TryToReceive(item.GameObject); // the thing falls if there is no exit, or if that is full
                break;
        }
        point.onDraggableReachPoint?.Invoke(item.Transform); // by now, the thing rides on, lies still or has left the belt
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

    /// <summary>
    /// A thing on the belt. It lies between two points of the path, which are given by their indexes. <see cref="SetConveyorElement"/>
    /// finds them when it puts the thing onto the path.
    /// </summary>
    [Saved]
    public class ConveyorElement(Draggable draggable, int nextIndex, int previousIndex)
    {
        internal const int NO_POINT = -1; // a thing with this index doesn't ride

        public bool isMoving;
        public Draggable draggable = draggable;
        public int nextIndex = nextIndex; // to which the thing rides if the belt runs forwards
        public int previousIndex = previousIndex; // to which the thing rides if the belt runs backwards
        public Vector2 initialPosition = draggable.Transform.PositionXY; // read only in startConveyorElements
        public SortingGroup? sortingGroup = draggable.sortingGroup;

        /// <summary>Notes where a thing is now. Both indexes are those of the first point.</summary>
        public ConveyorElement(Draggable draggable) : this(draggable, 0, 0) { }

        /// <summary>
        /// The distance from the thing's foot up to its pivot. The foot rides on the path, but a thing is moved by its pivot.
        /// </summary>
        internal Vector2 FootToPivot => new(0, MathF.Abs(draggable.Transform.Y - draggable.draggableCollider.Bounds.Min.Y));

        internal Tween? Ride { get; set; }

        /// <summary>Returns the index of the point to which the thing rides.</summary>
        internal int GetTarget(bool isReversed) => isReversed ? previousIndex : nextIndex;

        /// <summary>
        /// Gives the thing the sorting order of a point, so that it is drawn before or behind the parts of the belt there.
        /// </summary>
        /// <param name="index">The index of the point, or <see cref="NO_POINT"/>, which changes nothing.</param>
        internal void TakeSortingOrder(MovementPoint[] points, int index)
        {
            if (index != NO_POINT) sortingGroup.OrNone()?.SortingOrder = points[index].sortingIndex;
        }
    }
}
