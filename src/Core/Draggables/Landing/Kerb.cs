using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Finds where vehicles stop in the street, and makes people step out of their way. Vehicles stop so far apart that they hide neither one
/// another nor people who get out of them, nor things that are thrown off.
/// </summary>
internal static class Kerb
{
    /// <summary>The height of the middle of the pavement in the street's picture, in units.</summary>
    public const float PAVEMENT_Y = 1.34f;

    private const float ROAD_TOP = 0.84f; // units: the upper edge of the road in that picture; people with lower feet stand on the road
    private const float GAP = 3; // units between two vehicles

    /// <summary>Finds the free spot for a vehicle that is nearest to where it would like to stop.</summary>
    /// <param name="near">The x at which it would like to stop.</param>
    /// <returns>The x of that spot, or <paramref name="near"/> if the whole street is full.</returns>
    public static float FindSpot<T>(T vehicle, float near, Room street) where T : Component, IStopsInStreet
    {
        (float leftEnd, float rightEnd) = EndsOf(vehicle);
        List<(float From, float To)> taken = []; // the ranges of x in which the vehicle would be too close to another one
        foreach (IStopsInStreet other in Scenes.FindComponents<IStopsInStreet>())
        {
            if (other.StopX is not { } x || ReferenceEquals(other, vehicle)) continue;
            (float otherLeftEnd, float otherRightEnd) = EndsOf((Component)other);
            float closestAtLeft = x + otherLeftEnd - GAP - rightEnd;
            float closestAtRight = x + otherRightEnd + GAP - leftEnd;
            taken.Add((closestAtLeft, closestAtRight));
        }

        // The nearest free spot is the wished one itself, or as close as possible to another vehicle.
        List<float> spots = [near];
        foreach ((float from, float to) in taken)
        {
            if (IsInStreet(from)) spots.Add(from);
            if (IsInStreet(to)) spots.Add(to);
        }
        return spots.Where(IsFree).OrderBy(x => MathF.Abs(x - near)).FirstOrDefault(near);

        bool IsInStreet(float x) => x + leftEnd >= street.LeftLimit && x + rightEnd <= street.RightLimit;

        bool IsFree(float x) => !taken.Exists(range => range.From < x && x < range.To);
    }

    /// <summary>Makes all who stand on the road in a vehicle's way, or would be hidden behind it, step back onto the pavement.</summary>
    /// <param name="stop">The point to which the vehicle drives, or at which it has landed.</param>
    public static void ClearTheRoad(Component vehicle, Vector2 stop)
    {
        (float leftEnd, float rightEnd) = EndsOf(vehicle);
        Vector2 start = vehicle.Transform.PositionXY;
        float from = MathF.Min(stop.X, start.X) + leftEnd;
        float to = MathF.Max(stop.X, start.X) + rightEnd;

        // The vehicle stands at its stop while people look for a spot. IsHiddenBy and StepBack need it there to see whom it would hide.
        vehicle.Transform.PositionXY = stop;
        foreach (CharacterController person in CharacterController.Present.ToArray())
        {
            if (person.Transform.X < from || person.Transform.X > to) continue;
            if (person.GetComponent<Draggable>() is not { Surface: not null } body) continue; // people who sit or are carried
            if (body.FootY < ROAD_TOP || body.IsHiddenBy(vehicle)) StepBack(body, stop.X + leftEnd, stop.X + rightEnd);
        }
        vehicle.Transform.PositionXY = start;
    }

    /// <summary>
    /// Makes somebody step back onto the pavement. If the vehicle would hide them there, they go to its nearest end that is in view.
    /// </summary>
    /// <param name="vehicleLeft">The x of the vehicle's left end.</param>
    /// <param name="vehicleRight">The x of the vehicle's right end.</param>
    private static void StepBack(Draggable body, float vehicleLeft, float vehicleRight)
    {
        if (body.GetCurrentRoom is not { } room) return;
        body.Transform.Y += PAVEMENT_Y - body.FootY;
        float x = body.Transform.X;
        float halfWidth = body.draggableCollider.Bounds.Extents.X;
        float left = vehicleLeft - halfWidth;
        float right = vehicleRight + halfWidth;
        bool isBesideVehicle = x <= left || x >= right;
        if (!isBesideVehicle)
        {
            IEnumerable<float> endsInView = new[] { left, right }.Where(end => room.Shows(new Vector2(end, PAVEMENT_Y)));
            float beside = endsInView.OrderBy(end => MathF.Abs(end - x)).FirstOrDefault(x);

            // FindSurfaceAt skips floors on which the person would be hidden. So the vehicle hides the pavement if another floor is found
            // here than beside the vehicle.
            bool isHiddenHere = body.FindSurfaceAt(x) != body.FindSurfaceAt(beside);
            if (isHiddenHere) body.Transform.X = beside;
        }
        body.ComeDown();
    }

    /// <summary>Measures where a vehicle's pictures end, from its pivot. The left end is mostly negative.</summary>
    private static (float Left, float Right) EndsOf(Component vehicle)
    {
        Rect box = vehicle.GameObject.FindBoxOfPictures();
        return (box.Min.X - vehicle.Transform.X, box.Max.X - vehicle.Transform.X);
    }
}
