using Content.Music;
using Content.Plants;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>The kitchen's windows, with the herbs, the radio and the egg timer on their sills.</summary>
internal static class KitchenWindows
{
    public static void AddKitchenWindows(this Stage room, float sinkWindowX, float tableWindowX, float sillY)
    {
        Surface sinkSill = room.AddWindow(sinkWindowX, sillY);
        sinkSill.AddToy(Flowers.PottedPlant, 130);
        sinkSill.AddToy(ToyInstruments.Radio, -100);

        Surface tableSill = room.AddWindow(tableWindowX, sillY);
        tableSill.AddToy(Flowers.PottedPlant, 110);
        tableSill.AddToy(Icons.TimerClock, Stuff.Plastic, -110, height: 46).SoundsWhenTapped(Sounds.Clock.WindUp)
            .Tapped.After(seconds: 2).Sounds(Sounds.Clock.Alarm).Swings(degrees: 16).Hops();
    }

    /// <summary>Adds a window with a valance.</summary>
    /// <returns>Its sill.</returns>
    private static Surface AddWindow(this Stage room, float x, float y)
    {
        const float VALANCE_Y = -256;

        Piece window = room.AddGroup("Window", x, y).WithWindowFrame(WindowFrame);

        // A valance wobbles about its upper edge, while its picture has the pivot of the window.
        Piece valance = window.AddGroup("Valance", 0, VALANCE_Y);
        valance.Put(Pictures.Kitchen.Valance, 0, -VALANCE_Y);
        valance.WobblesWhenPressed(Sounds.Tap.Rustle);
        return window.AddShelf(left: -168, right: 168, y: -2);
    }
}
