using static Content.Pictures.Gifts;
using Present = Content.DailyGifts.Present;

namespace Content;

/// <summary>What the game under the sea gives in its week.</summary>
public static class SeaGifts
{
    public static readonly Present Submarine = Of("Submarine", SubmarineSmall, Street.Definition);
    public static readonly Present Sofa = Of("Coral sofa", Looks.LagoonSofa.Preview, SeaBed.Definition);
    public static readonly Present Crab = Of("Crab", CrabSmall, Street.Definition);
    public static readonly Present Lighthouse = Of("Lighthouse", LighthouseSmall, Street.Definition);
    public static readonly Present Whale = Of("Whale", WhaleSmall, Pool.Definition);
    public static readonly Present Bed = Of("Shell bed", Looks.LilacShellBed.Preview, SeaBed.Definition);
    public static readonly Present Narwhal = Of("Narwhal", NarwhalSmall, SeaBed.Definition);

    private static Present Of(string name, Picture icon, RoomDefinition room) => new(name, icon, room) { GivenBy = App.SEA_GAME_ID };
}
