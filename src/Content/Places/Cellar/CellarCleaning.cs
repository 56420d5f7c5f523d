using Content.Household;
using static Content.Pictures.Cellar;

namespace Content;

/// <summary>
/// The cleaning crew: a bin that is a frog, a vacuum cleaner that is an elephant, and a robot to ride on. Above them is a window to the
/// street.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the cellar.</remarks>
internal static class CellarCleaning
{
    private const float WINDOW_X = 1790;
    private const float SILL_Y = 250;

    /// <summary>Adds what is seen through the window. <see cref="AddCellarCleaning"/> adds the window's frame.</summary>
    public static void AddCellarWindowView(this Backdrop scenery) => scenery.AddWindowView(WindowView, WINDOW_X, SILL_Y);

    public static void AddCellarCleaning(this Stage room)
    {
        room.AddWindowToTheStreet();
        room.AddFrogBin(1680, 606);
        room.AddCleaningRobot(1900, 606, (1500, 724), (2330, 734)); // it drives between these two points
        room.AddVacuumCleaner(1712, 732);
        room.AddRubbish((1530, 738), (1960, 736), (1460, 738), (2050, 730), (2160, 738), (1490, 704));
    }

    /// <summary>Adds the window high up in the wall, at the height of the street. At a touch, a pair of boots walks past.</summary>
    private static void AddWindowToTheStreet(this Stage room)
    {
        Piece window = room.AddGroup("Window to the street", WINDOW_X, SILL_Y);
        Piece boots = window.AddOrnament(WindowBoots, 10, -2);
        window.Put(WindowFrame).Pressed().Sounds(Sounds.Tap.Glass).Hops(boots, height: 14, sideways: 50, seconds: 0.9f);
        window.AddShelf(left: -126, right: 126, y: 0);
    }
}
