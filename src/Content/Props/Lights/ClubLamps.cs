using static Content.Pictures.Club;
using static Framework.Custom.Lightswitch;

namespace Content.Lights;

/// <summary>
/// The lamps of the club: a star, a neon note, a floor lamp and a paper lantern. A touch switches each of them by itself. A switch on the
/// wall works them all, and nightfall turns them on. A room can have only one lamp of each kind.
/// </summary>
public static class ClubLamps
{
    // The saved names by which the wall switch finds itself and the lamps. A further lamp needs one too, and a line in AddLightSwitch. The
    // floor lamp has two: one for the picture of its shade and stand, and one for its light.
    private const string SWITCH = "Light switch";
    private const string STAR = "Star lamp";
    private const string NOTE = "Neon note";
    private const string PAPER = "Paper lantern";
    private const string FLOOR_LAMP = "Floor lamp";
    private const string FLOOR_LAMP_BULB = "Bulb of the floor lamp";

    private const float FLICKER_SECONDS = 0.09f; // for which each picture of the flickering neon note is shown
    private const float SHADE_Y = -300; // pixels from the floor lamp's foot

    /// <summary>Adds the wall switch. It works all lamps of this class that the room has.</summary>
    /// <param name="bulbs">Strings of bulbs that it works as well.</param>
    public static void AddLightSwitch(this Stage room, float x, float y, params LightsAnimation[] bulbs)
    {
        Piece plate = room.AddGroup(SWITCH, x, y).FindableAs(SWITCH);
        plate.AddPictureSwap(plate.Put(LightSwitchOff), LightSwitchOn);
        Lightswitch wallSwitch = plate.Add<Lightswitch>();

        // The type tells the component which kind of action switches a lamp. The last two actions hide the light, which shines until they
        // are executed.
        wallSwitch.lights =
        [
            plate.AddReferenceTo(LightType.SpriteSwap, SWITCH), // the picture of the switch itself
            plate.AddReferenceTo(LightType.GameObjectSwap, STAR),
            plate.AddReferenceTo(LightType.Animator, NOTE),
            plate.AddReferenceTo(LightType.SpriteSwap, FLOOR_LAMP),
            plate.AddReferenceTo(LightType.GameObjectActivator, FLOOR_LAMP_BULB, isLit: true),
            plate.AddReferenceTo(LightType.GameObjectActivator, PAPER, isLit: true),
        ];
        plate.Pressed().Wobbles().Does(wallSwitch.SwitchLights);
        plate.When(wallSwitch.turnedOn).Sounds(Sounds.Switch.On);
        plate.When(wallSwitch.turnedOff).Sounds(Sounds.Switch.Off);

        // These events are raised only when a finger presses the switch. At nightfall, the bulbs begin a show by themselves.
        foreach (LightsAnimation bulbString in bulbs)
        {
            plate.When(wallSwitch.turnedOn).Does(bulbString.PutOut, bulbString.StartLightAnimation4); // this lights all bulbs
            plate.When(wallSwitch.turnedOff).Does(bulbString.PutOut);
        }

        Switch night = plate.AtNight();
        night.TurnedOn.Does(wallSwitch.TurnOn);
        night.TurnedOff.Does(wallSwitch.TurnOff);
    }

    /// <summary>Hangs a lamp in the shape of a star on the wall.</summary>
    public static void AddStarLamp(this Stage room, float x, float y)
    {
        Piece star = room.AddGroup(STAR, x, y).FindableAs(STAR);
        Piece off = star.Put(StarLampOff);
        Piece lit = star.AddGroup("Lit").Glowing();
        lit.AddLight(0, 0, size: 0.7f);
        lit.Put(StarLampOn);
        star.SwitchedBy(star.AddSwap(off, lit));
    }

    /// <summary>Hangs a neon tube in the shape of a note on the wall. It flickers a little before it shines.</summary>
    public static void AddNeonNote(this Stage room, float x, float y)
    {
        Piece note = room.AddGroup(NOTE, x, y).FindableAs(NOTE);
        Piece off = note.Put(NeonNoteOff);
        Piece lit = note.AddGroup("Lit").Glowing();
        lit.Put(Pictures.Common.Glow).Scaled(2).Tinted(DiscoColours.EquallyBright[0]).IgnoredByFingers();
        lit.Put(NeonNoteOn);
        lit.LightsSurroundings(reachInUnits: 2);
        note.SwitchedBy(note.AddPartAnimation(FLICKER_SECONDS, off, lit, off, lit));
    }

    /// <summary>Adds a floor lamp, with its foot at this position.</summary>
    public static void AddFloorLamp(this Stage room, float x, float y)
    {
        Piece lamp = room.AddFurniture("Reading corner", x, y, shadowRadius: 40);
        Piece bulb = lamp.AddGroup(FLOOR_LAMP_BULB, 0, SHADE_Y).FindableAs(FLOOR_LAMP_BULB);
        Piece light = bulb.AddLight(0, 0);
        Piece stand = lamp.AddGroup(FLOOR_LAMP).FindableAs(FLOOR_LAMP);

        // The stand is lit by how near its shade is to a light, since its foot is out of the reach of its own bulb.
        stand.GetOrAdd<FlatLightReceiver>().pivotOffset = Board.Offset(0, SHADE_Y);
        ActionSpriteSwap litPicture = stand.AddPictureSwap(stand.Put(FloorLampOff), FloorLampOn);
        ActionGameObjectActivator hidesLight = bulb.AddHiding(light);

        // A touch switches both the picture and the light.
        stand.SwitchedBy(litPicture).Does(hidesLight.ExecuteRevert);
    }

    /// <summary>
    /// Hangs a paper lantern from the ceiling. It belongs to the scenery, which is never saved: the wall switch remembers whether it was
    /// lit.
    /// </summary>
    public static void AddPaperLantern(this Backdrop scenery, float x)
    {
        Piece lantern = scenery.AddGroup(PAPER, x).FindableAs(PAPER).Layers(CeilingLampOff);
        Piece lit = lantern.AddGroup("Lit").Glowing();
        lit.AddLight(0, 112, size: 0.8f);
        lit.Put(CeilingLampOn);
        lantern.SwitchedBy(lantern.AddHiding(lit));
    }

    /// <summary>Tells the wall switch of a lamp, and of the kind of action that switches it.</summary>
    /// <param name="isLit">Whether the lamp shines until its action is executed.</param>
    private static LightElement AddReferenceTo(this Piece plate, LightType kind, string mark, bool isLit = false)
    {
        DynamicGetReference lamps = plate.Add<DynamicGetReference>();
        lamps.crossSceneReference = FindableObjects.ReferenceTo(mark);
        lamps.serializableType = typeof(Transform);
        return new LightElement { lightType = kind, lights = lamps, isOnByDefault = isLit };
    }

    /// <summary>Makes a touch on a lamp execute this action, and the next one revert it.</summary>
    private static Moment SwitchedBy(this Piece lamp, ActionBase action) =>
        lamp.Pressed().Wobbles().Sounds(Sounds.Switch.Lamp).Does(action.ExecuteRevert);

    /// <summary>Adds an action that changes a picture into that of the lit lamp.</summary>
    private static ActionSpriteSwap AddPictureSwap(this Piece lamp, Piece shown, Picture lit)
    {
        ActionSpriteSwap swap = lamp.Add<ActionSpriteSwap>();
        swap.target = shown.Transform;
        swap.original = shown.Renderer.Sprite;
        swap.swap = lit;
        return swap;
    }

    /// <summary>Adds an action that hides the lit part of a lamp.</summary>
    private static ActionGameObjectActivator AddHiding(this Piece lamp, Piece lit)
    {
        ActionGameObjectActivator activator = lamp.Add<ActionGameObjectActivator>();
        activator.target = lit.Transform;
        return activator;
    }
}
