using Content.Household;
using Content.Ways;
using static Content.Pictures.Roof;

namespace Content;

/// <summary>The neighbours' house, whose windows are cleaned from a platform on ropes.</summary>
internal static class RoofWindows
{
    public static void AddWindowCleaning(this Stage room)
    {
        (Holder cleaner, Holder left, Holder right) = room.AddWindowCleaner(1685, 600);
        cleaner.Person(RoofPeople.Cleaner);
        left.Toy(Sponges.Sponge);
        right.Toy(Squeegee, Stuff.Plastic).Wipes();
    }
}
