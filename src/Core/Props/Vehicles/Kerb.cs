namespace Framework.Core;

/// <summary>Where vehicles stop in the street: so far apart that none hides another, nor who gets out or what is thrown off.</summary>
internal static class Kerb
{
    private const float APART = 3; // units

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

    /// <summary>From its pivot.</summary>
    private static (float Left, float Right) EndsOf(Component vehicle)
    {
        Rect box = vehicle.CalculateBoundsFromRenderers();
        return (box.Min.X - vehicle.Transform.X, box.Max.X - vehicle.Transform.X);
    }
}
