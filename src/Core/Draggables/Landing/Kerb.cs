using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Finds where vehicles stop in the street: so far apart that they hide neither one another nor who gets out or what is thrown off. It also
/// makes people step out of their way.
/// </summary>
internal static class Kerb
{
    /// <summary>The height of the middle of the pavement, in units.</summary>
    public const float PAVEMENT_Y = 1.34f;

    private const float ROAD_TOP = 0.84f; // units: whose feet are lower stands on the road
    private const float GAP = 3; // units between two vehicles

    /// <summary>Finds the free spot for a vehicle that is nearest to where it would like to stop.</summary>
    /// <param name="near">The x at which it would like to stop.</param>
    /// <returns>The x of that spot, or <paramref name="near"/> if the whole street is full.</returns>
    public static float FindSpot<T>(T vehicle, float near, Room street) where T : Component, IStopsInStreet
    {
        (float left, float right) = EndsOf(vehicle);
        List<(float From, float To)> taken = []; // where the vehicle would be too close to another one
        foreach (IStopsInStreet other in Scenes.FindComponents<IStopsInStreet>())
        {
            if (other.StopX is not { } x || ReferenceEquals(other, vehicle)) continue;
            (float otherLeft, float otherRight) = EndsOf((Component)other);
            taken.Add((x + otherLeft - GAP - right, x + otherRight + GAP - left));
        }

        // The nearest free spot is the wished one itself, or as close as possible to another vehicle.
        List<float> spots = [near];
        foreach ((float from, float to) in taken)
        {
            if (IsInStreet(from)) spots.Add(from);
            if (IsInStreet(to)) spots.Add(to);
        }
        return spots.Where(IsFree).OrderBy(x => MathF.Abs(x - near)).FirstOrDefault(near);

        bool IsInStreet(float x) => x + left >= street.LeftLimit && x + right <= street.RightLimit;

        bool IsFree(float x) => !taken.Exists(range => range.From < x && x < range.To);
    }

    /// <summary>Makes all who stand on the road before a vehicle, or would be hidden behind it, step back onto the pavement.</summary>
    /// <param name="stop">The point to which the vehicle drives, or at which it has landed.</param>
    public static void ClearTheRoad(Component vehicle, Vector2 stop)
    {
        (float left, float right) = EndsOf(vehicle);
        Vector2 start = vehicle.Transform.PositionXY;
        float from = MathF.Min(stop.X, start.X) + left;
        float to = MathF.Max(stop.X, start.X) + right;
        vehicle.Transform.PositionXY = stop; // for a moment, to see whom it would hide there
        foreach (CharacterController person in CharacterController.Present.ToArray())
        {
            if (person.Transform.X < from || person.Transform.X > to) continue;
            if (person.GetComponent<Draggable>() is not { Surface: not null } body) continue; // who sits or is carried is not in the way
            if (body.GetLowestPoint < ROAD_TOP || body.IsBehind(vehicle)) StepBack(body, stop.X + left, stop.X + right);
        }
        vehicle.Transform.PositionXY = start;
    }

    /// <summary>
    /// Makes somebody step back onto the pavement. If the vehicle would hide them there, they come out at its nearer end that is in view.
    /// </summary>
    /// <param name="vehicleLeft">The x of the vehicle's left end.</param>
    /// <param name="vehicleRight">The x of the vehicle's right end.</param>
    private static void StepBack(Draggable body, float vehicleLeft, float vehicleRight)
    {
        if (body.GetCurrentRoom is not { } room) return;
        body.Transform.Y += PAVEMENT_Y - body.GetLowestPoint;
        float x = body.Transform.X;
        float halfWidth = body.draggableCollider.Bounds.Extents.X;
        float left = vehicleLeft - halfWidth;
        float right = vehicleRight + halfWidth;
        bool isBesideVehicle = x <= left || x >= right;
        if (!isBesideVehicle)
        {
            IEnumerable<float> endsInView = new[] { left, right }.Where(end => room.Shows(new Vector2(end, PAVEMENT_Y)));
            float beside = endsInView.OrderBy(end => MathF.Abs(end - x)).FirstOrDefault(x);

            // The search passes floors on which somebody would be hidden. So if it ends on another floor here, the vehicle hides them.
            if (body.FindSurfaceAt(x) != body.FindSurfaceAt(beside)) body.Transform.X = beside;
        }
        body.ComeDown();
    }

    /// <summary>Measures how far a vehicle's pictures reach to the left and to the right of its pivot.</summary>
    private static (float Left, float Right) EndsOf(Component vehicle)
    {
        Rect box = vehicle.GameObject.FindBoxOfPictures();
        return (box.Min.X - vehicle.Transform.X, box.Max.X - vehicle.Transform.X);
    }
}
