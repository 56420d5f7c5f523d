using Content.Household;
using Content.Ways;
using static Content.Pictures.Roof;

namespace Content;

/// <summary>The neighbours' house behind the roof garden, whose windows are cleaned from a platform on ropes.</summary>
internal static class RoofWindows
{
    public static void AddWindowCleaning(this Stage room)
    {
        (Holder cleaner, Surface boards) = room.AddWindowCleaner(1685, 600); // the boards of the platform, for the tools
        cleaner.AddPerson(RoofPeople.Cleaner);
        boards.AddToy(Sponges.Sponge, -130);
        boards.AddToy(Squeegee, Stuff.Plastic, 130).Wipes();
    }
}
