namespace Framework.Custom;

// How things lie on the path, and ride along it.
public partial class ConveyorBelt
{
    /// <summary>What a thing does at a point. The numbers are saved.</summary>
    public enum ConveyorEndBehaviour
    {
        /// <summary>It rides on.</summary>
        CONTINUE = 0,

        /// <summary>It stays there until the belt is started again.</summary>
        STOP = 1,

        /// <summary>It falls off.</summary>
        DROP = 2,

        /// <summary>It goes into the exit.</summary>
        RECEIVE = 3,
    }

    /// <summary>Lays a thing onto the nearest part of the path. One that is too far from all of it stays where it is.</summary>
    public void SetConveyorElement(ConveyorElement element)
    {
        Vector2 foot = element.draggable.Transform.PositionXY - element.BaseOffset;
        if (FindClosestPoint(foot) is not { } closest) return;

        int next = GetNextPointIndex(closest);
        int previous = GetPreviousPointIndex(closest);
        Vector2 here = PointAt(closest);
        Vector2 onNext = Nearest(here, PointAt(next), foot);
        Vector2 onPrevious = Nearest(here, PointAt(previous), foot);
        bool liesAhead = Vector2.Distance(foot, onNext) < Vector2.Distance(foot, onPrevious);
        (element.previousIndex, element.nextIndex) = liesAhead ? (closest, next) : (previous, closest);
        element.draggable.Transform.Position = ((liesAhead ? onNext : onPrevious) + element.BaseOffset).WithZ(0);
        element.Sort(movementPoints, liesAhead ? element.nextIndex : element.previousIndex);
    }

    private static Vector2 Nearest(Vector2 from, Vector2 to, Vector2 point)
    {
        Vector2 way = to - from;
        float length = way.Length();
        return length == 0 ? from : from + way / length * Maths.Clamp(Vector2.Dot(point - from, way) / length, 0, length);
    }

    private Vector2 PointAt(int index) => movementPoints[index].transform.PositionXY;

    private int? FindClosestPoint(Vector2 position)
    {
        int? closest = null;
        float least = FARTHEST_POINT;
        for (int i = 0; i < movementPoints.Length; i++)
        {
            float distance = Vector2.Distance(PointAt(i), position);
            if (distance < least)
            {
                closest = i;
                least = distance;
            }
        }
        return closest;
    }

    private void StartRides()
    {
        isOn = true;
        foreach (ConveyorElement element in conveyorElements) MoveElement(element);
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

    private void MoveElement(ConveyorElement element)
    {
        int target = element.Ahead(isReversed);
        if (element.isMoving || target < 0 || speed <= 0) return;

        element.isMoving = true;
        Vector2 aim = PointAt(target) + element.BaseOffset;
        float seconds = Vector2.Distance(element.draggable.Transform.PositionXY, aim) / speed;

        // Where points lie upon each other it still rests for a frame at each.
        element.Ride = element.draggable.Transform.TweenPosition(aim.WithZ(0), MathF.Max(seconds, Time.Delta))
            .Eased(movementPoints[target].movementEase).WhenComplete(() => Arrive(element, target));
    }

    private void Arrive(ConveyorElement element, int reached)
    {
        (element.previousIndex, element.nextIndex) =
            isReversed ? (GetPreviousPointIndex(reached), reached) : (reached, GetNextPointIndex(reached));
        element.isMoving = false;
        element.Sort(movementPoints, reached);

        MovementPoint point = movementPoints[reached];
        Draggable item = element.draggable;
        if (point.conveyorEndBehaviour == ConveyorEndBehaviour.CONTINUE) MoveElement(element);
        else if (point.conveyorEndBehaviour is ConveyorEndBehaviour.DROP or ConveyorEndBehaviour.RECEIVE)
        {
            // If the exit doesn't take it, it falls.
            itemsSocket.TryToRemove(item, drop: true);
            if (point.conveyorEndBehaviour == ConveyorEndBehaviour.RECEIVE) exitSocket.OrNone()?.TryToReceive(item.GameObject);
        }
        point.onDraggableReachPoint?.Invoke(item.Transform);
    }

    /// <summary>A corner of the path.</summary>
    [Saved]
    public class MovementPoint
    {
        public Transform transform = null!;
        public int sortingIndex; // of what is there or comes there: before or behind parts of the machine
        public Ease movementEase = Ease.Linear; // of the ride to it
        public ConveyorEndBehaviour conveyorEndBehaviour;
        public FrameworkEventTransform? onDraggableReachPoint = new();
    }

    /// <summary>A thing on the belt.</summary>
    [Saved]
    public class ConveyorElement(Draggable draggable, int nextIndex, int previousIndex)
    {
        internal const int UNATTACHED = -1;

        public bool isMoving;
        public Draggable draggable = draggable;
        // The points before and behind it on a forward ride.
        public int nextIndex = nextIndex;
        public int previousIndex = previousIndex;
        public Vector2 initialPosition = draggable.Transform.PositionXY;
        public SortingGroup? sortingGroup = draggable.sortingGroup;

        public ConveyorElement(Draggable draggable) : this(draggable, 0, 0) { }

        /// <summary>From the path to its pivot, when it stands on that.</summary>
        internal Vector2 BaseOffset => new(0, MathF.Abs(draggable.Transform.Y - draggable.draggableCollider.Bounds.Min.Y));

        internal Tween? Ride { get; set; }

        internal int Ahead(bool isReversed) => isReversed ? previousIndex : nextIndex;

        internal void Sort(MovementPoint[] points, int index)
        {
            if (index >= 0) sortingGroup.OrNone()?.SortingOrder = points[index].sortingIndex;
        }
    }
}
