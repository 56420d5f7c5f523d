using static Content.Pictures.Gifts;
using Present = Content.DailyGifts.Present;

namespace Content;

/// <summary>The seven daily gifts of the game under the sea. Those of the game at home are in <see cref="DailyGifts"/>.</summary>
public static class SeaGifts
{
    public static readonly Present Submarine = NewPresent("Submarine", SubmarineSmall, Street.Definition);
    public static readonly Present Sofa = NewPresent("Coral sofa", Looks.LagoonSofa.Preview, SeaBed.Definition);
    public static readonly Present Crab = NewPresent("Crab", CrabSmall, Street.Definition);
    public static readonly Present Lighthouse = NewPresent("Lighthouse", LighthouseSmall, Street.Definition);
    public static readonly Present Whale = NewPresent("Whale", WhaleSmall, Pool.Definition);
    public static readonly Present Bed = NewPresent("Shell bed", Looks.LilacShellBed.Preview, SeaBed.Definition);
    public static readonly Present Narwhal = NewPresent("Narwhal", NarwhalSmall, SeaBed.Definition);

    private static Present NewPresent(string name, Picture icon, RoomDefinition room) =>
        new(name, icon, room) { GivingGameId = App.SEA_GAME_ID };
}
