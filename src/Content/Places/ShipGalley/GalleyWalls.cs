using Content.Cooking;
using static Content.Pictures.ShipGalley;

namespace Content;

/// <summary>
/// The walls of the pirate ship's galley: ribs, portholes with animals behind them, a swinging door, and pans and flags that hang from the
/// ceiling.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the galley; those of parts count from the pivot of their prop.</remarks>
internal static class GalleyWalls
{
    // What a finger gets from the rail.
    private static readonly Asset<GameObject> _pan = Cookware.Pan.Template("Pan off the rail");

    private static readonly (float X, float Y, Picture Animal, SoundAsset Voice)[] _portholes =
    [
        (570, 190, Icons.Octopus, Sounds.Water.Bubbles), (2930, 196, Icons.Dolphin, Sounds.Water.Splash),
        (3196, 196, Icons.Parrot, Sounds.Animal.Bird), (3690, 196, Icons.Octopus, Sounds.Water.Bubbles),
    ];

    /// <summary>Adds the walls with their ribs, and the views through the portholes. Their frames are among the decorations.</summary>
    public static void AddGalleyWalls(this Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Floor);
        float[] ribXs = [300, 836, 1452, 2130, 2790, 3330, 3860, 4180, 5410];
        scenery.PutAlong(Rib, ribXs, Board.FLOOR_Y);
        foreach ((float x, float y, _, _) in _portholes) scenery.AddWindowView(Porthole, x, y);
    }

    /// <summary>
    /// Gives a doorway two wings, which swing to and fro at a tap. They also swing at the beginning of each visit, as if the child had just
    /// pushed them open.
    /// </summary>
    public static void AddSwingingDoors(Piece door)
    {
        Piece left = door.AddGroup("Left wing", -92).Layers(DoorWingLeft);
        Piece right = door.AddGroup("Right wing", 92).Layers(DoorWingRight);
        door.AfterLoad().Flaps(left).Flaps(right);
        door.Put(DoorFrame);
        door.Tapped().Flaps(left).Flaps(right).Sounds(Sounds.Playground.SwingCreak);
    }

    /// <summary>Adds the portholes, a rail from which a child can take pans, and a string of flags.</summary>
    public static void AddGalleyDecorations(this Stage room)
    {
        foreach ((float x, float y, Picture animal, SoundAsset voice) in _portholes) room.AddPorthole(x, y, animal, voice);

        Piece pans = room.AddGroup("Pans", 2470, 96);
        Piece mouse = pans.Put(Icons.MouseFace, 32, 96).ScaledToHeight(46);
        pans.Put(PanRail);
        Moment panTaken = pans.Dispenses(_pan).Swings(degrees: 4).Sounds(Sounds.Bell.Jingle);
        panTaken.Peeks(mouse, 52, 0).Sounds(Sounds.Animal.Mouse);

        room.AddGroup("Fish flags", 1690, 66).Layers(FishFlags).Pressed().Swings(degrees: 5).Sounds(Sounds.Tap.Rustle);
    }

    /// <summary>Adds a porthole through which an animal looks in at a touch.</summary>
    private static void AddPorthole(this Stage room, float x, float y, Picture animal, SoundAsset voice)
    {
        Piece porthole = room.AddGroup("Porthole", x, y);
        Piece face = porthole.Put(animal, 0, 44).ScaledToHeight(88);
        porthole.Put(PortholeFrame).Pressed().Sounds(Sounds.Tap.Glass).Sounds(voice).ShowsBriefly(face, seconds: 1.6f).Wobbles(face);
    }
}
