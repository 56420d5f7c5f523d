using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Where vehicles stop in the street: so far apart that none hides another, nor who gets out or what is thrown off, nor who stands there.
/// </summary>
internal static class Kerb
{
    public const float PAVEMENT = 1.2f; // units up from the road's line

    private const float HEIGHT = 0.7f, APART = 3; // units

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
        return taken.SelectMany(it => (float[])[it.From, it.To])
            .Where(x => x + left >= street.LeftLimit && x + right <= street.RightLimit).Prepend(near)
            .Where(x => !taken.Exists(it => it.From < x && x < it.To))
            .OrderBy(x => MathF.Abs(x - near)).FirstOrDefault(near);
    }

    /// <summary>Whoever stands on the road goes back onto the pavement, and comes out from where it would hide them.</summary>
    /// <param name="x">Where it drives to.</param>
    public static void ClearTheRoad(Component vehicle, float x)
    {
        (float left, float right) = EndsOf(vehicle);
        Transform place = vehicle.Transform;
        float driven = place.X, from = MathF.Min(x, driven) + left, to = MathF.Max(x, driven) + right;
        place.X = x;
        foreach (CharacterController person in CharacterController.Present.ToArray())
        {
            if (person.Transform.X < from || person.Transform.X > to || !IsOnFoot(person)) continue;
            Draggable body = person.GetRequiredComponent<Draggable>();
            if (body.GetLowestPoint < place.Y + HEIGHT || body.IsBehindFurniture())
                person.StepBack(place.Y + PAVEMENT, from: (x + left, x + right));
        }
        place.X = driven;
    }

    private static bool IsOnFoot(CharacterController person) => person.Transform.Parent?.GetComponent<PlacementCollider>() is not null;

    /// <summary>From its pivot.</summary>
    private static (float Left, float Right) EndsOf(Component vehicle)
    {
        Rect box = vehicle.GameObject.FindBoxOfPictures();
        return (box.Min.X - vehicle.Transform.X, box.Max.X - vehicle.Transform.X);
    }
}
