using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>Small pieces of rubbish on the floor, for a child to sweep up. Each piece is back some time after it has gone.</summary>
public static class Rubbish
{
    private const float SECONDS_TO_COME_BACK = 20;

    /// <summary>The tag by which cleaning robots, vacuum cleaners and recyclers know rubbish.</summary>
    internal static readonly Asset<SocketTag> Tag = SocketTagValues.DefineTag("FLOOR_RUBBISH");

    private static readonly (Picture Picture, Stuff Stuff)[] _kinds =
    [
        (RubbishCrumbs, Stuff.Food), (RubbishFluff, Stuff.Plush), (RubbishPaper, Stuff.Paper), (RubbishCore, Stuff.Food),
        (RubbishWrapper, Stuff.Paper), (RubbishCrayon, Stuff.Wood),
    ];

    /// <summary>Adds a piece of rubbish at each of these positions: one of each kind, and then from the first kind on again.</summary>
    public static void AddRubbish(this Stage room, params ReadOnlySpan<(float X, float Y)> places)
    {
        for (int i = 0; i < places.Length; i++)
        {
            (Picture picture, Stuff stuff) = _kinds[i % _kinds.Length];
            room.AddToy(picture, stuff, places[i].X, places[i].Y).FitsInto(Tag).ComesBackAfter(SECONDS_TO_COME_BACK);
        }
    }
}
