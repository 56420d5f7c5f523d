using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>What lies about on the floor until somebody sweeps it up. There is soon more of it.</summary>
public static class Rubbish
{
    private const float BACK_AFTER = 20; // seconds

    internal static readonly Asset<SocketTag> Tag = SocketTagValues.DefineTag("FLOOR_RUBBISH");

    private static readonly (Picture Picture, Stuff Stuff)[] _kinds =
    [
        (RubbishCrumbs, Stuff.Food), (RubbishFluff, Stuff.Plush), (RubbishPaper, Stuff.Paper), (RubbishCore, Stuff.Food),
        (RubbishWrapper, Stuff.Paper), (RubbishCrayon, Stuff.Wood),
    ];

    /// <summary>Adds pieces of all kinds in turn.</summary>
    public static void AddRubbish(this Stage room, params ReadOnlySpan<(float X, float Y)> places)
    {
        for (int i = 0; i < places.Length; i++)
        {
            (Picture picture, Stuff stuff) = _kinds[i % _kinds.Length];
            room.Toy(picture, stuff, places[i].X, places[i].Y).Tagged(Tag).GrowsBackAfter(BACK_AFTER);
        }
    }
}
