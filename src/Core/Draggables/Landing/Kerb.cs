using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Where vehicles stop in the street: so far apart that none hides another, nor who gets out or what is thrown off. Whoever stands in
/// the way steps back.
/// </summary>
internal static class Kerb
{
    public const float PAVEMENT = 1.34f; // units; its middle

    // Units; the former up from the street's foot.
    private const float EDGE = 0.84f;
    private const float APART = 3;

    /// <returns>The free place that is nearest to that one.</returns>
    public static float FindPlace<T>(T vehicle, float near, Room street) where T : Component, IStopsInStreet
    {
        (float left, float right) = EndsOf(vehicle);
        List<(float From, float To)> taken = [];
        foreach (IStopsInStreet other in Scenes.FindComponents<IStopsInStreet>())
        {
            if (other.StopsAt is not { } x || ReferenceEquals(other, vehicle)) continue;
            (float itsLeft, float itsRight) = EndsOf((Component)other);
            taken.Add((x + itsLeft - APART - right, x + itsRight + APART - left));
        }
        return taken.SelectMany(it => new float[] { it.From, it.To })
            .Where(x => x + left >= street.LeftLimit && x + right <= street.RightLimit).Prepend(near)
            .Where(x => !taken.Exists(it => it.From < x && x < it.To))
            .OrderBy(x => MathF.Abs(x - near)).FirstOrDefault(near);
    }

    /// <summary>Whoever stands on the road goes back onto the pavement, and comes out from where it would hide them.</summary>
    /// <param name="stop">Where it drives to, or has landed.</param>
    public static void ClearTheRoad(Component vehicle, Vector2 stop)
    {
        (float left, float right) = EndsOf(vehicle);
        Vector2 start = vehicle.Transform.PositionXY;
        float from = MathF.Min(stop.X, start.X) + left;
        float to = MathF.Max(stop.X, start.X) + right;
        vehicle.Transform.PositionXY = stop;
        foreach (CharacterController person in CharacterController.Present.ToArray())
        {
            if (person.Transform.X < from || person.Transform.X > to) continue;
            if (person.GetComponent<Draggable>() is not { Surface: not null } body) continue; // they sit, or are carried
            if (body.GetLowestPoint < EDGE || body.IsBehind(vehicle)) body.StepBack(PAVEMENT, from: (stop.X + left, stop.X + right));
        }
        vehicle.Transform.PositionXY = start;
    }

    /// <summary>From its pivot.</summary>
    private static (float Left, float Right) EndsOf(Component vehicle)
    {
        Rect box = vehicle.GameObject.FindBoxOfPictures();
        return (box.Min.X - vehicle.Transform.X, box.Max.X - vehicle.Transform.X);
    }
}
