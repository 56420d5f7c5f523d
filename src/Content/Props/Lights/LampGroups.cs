using static Content.Pictures.Club;
using static Framework.Custom.Lightswitch;

namespace Content.Lights;

/// <summary>
/// Lamps that each answer a touch, and the wall switch that works them all, as nightfall does. Of each kind a room has one.
/// </summary>
public static class LampGroups
{
    private const float FLICKER = 0.09f; // seconds
    private const string SWITCH = "Light switch";
    private const string STAR = "Star lamp";
    private const string NOTE = "Neon note";
    private const string PAPER = "Paper lantern";
    private const string SHADE = "Floor lamp";
    private const string BULB = "Bulb of the floor lamp";

    /// <summary>It works those of the lamps below that the room has, and these strings of bulbs.</summary>
    public static void AddLightSwitch(this Stage room, float x, float y, params LightsAnimation[] bulbs)
    {
        Piece plate = room.Thing(SWITCH, x, y).Marked(SWITCH);
        plate.SwapsPicture(plate.Put(LightSwitchOff), LightSwitchOn);
        Lightswitch all = plate.Add<Lightswitch>();
        all.lights =
        [
            plate.Group(LightType.SpriteSwap, SWITCH), plate.Group(LightType.GameObjectSwap, STAR), plate.Group(LightType.Animator, NOTE),
            plate.Group(LightType.SpriteSwap, SHADE), plate.Group(LightType.GameObjectActivator, BULB, isLit: true),
            plate.Group(LightType.GameObjectActivator, PAPER, isLit: true),
        ];
        plate.Pressed().Wobbles().Does(all.SwitchLights);
        plate.When(all.turnedOn).Sounds(Sounds.Switch.On);
        plate.When(all.turnedOff).Sounds(Sounds.Switch.Off);
        foreach (LightsAnimation each in bulbs)
        {
            plate.When(all.turnedOn).Does(each.PutOut, each.StartLightAnimation4);
            plate.When(all.turnedOff).Does(each.PutOut);
        }
        Switch night = plate.AtNight();
        night.TurnedOn.Does(all.TurnOn);
        night.TurnedOff.Does(all.TurnOff);
    }

    public static void AddStarLamp(this Stage room, float x, float y)
    {
        Piece star = room.Thing(STAR, x, y).Marked(STAR);
        Piece off = star.Put(StarLampOff);
        Piece lit = star.Thing("Lit").Glowing();
        lit.Light(0, 0, size: 0.7f);
        lit.Put(StarLampOn);
        star.SwitchedBy(star.Swap(off, lit));
    }

    /// <summary>It flickers a little before it shines.</summary>
    public static void AddNeonNote(this Stage room, float x, float y)
    {
        Piece note = room.Thing(NOTE, x, y).Marked(NOTE);
        Piece off = note.Put(NeonNoteOff);
        Piece lit = note.Thing("Lit").Glowing();
        lit.Put(Pictures.Common.Glow).Scaled(2).Tinted(DiscoColours.Bright[0]).IgnoredByFingers();
        lit.Put(NeonNoteOn);
        lit.Brightens(2);
        note.SwitchedBy(note.Film(FLICKER, off, lit, off, lit));
    }

    public static void AddFloorLamp(this Stage room, float x, float y)
    {
        Piece lamp = room.Stand("Reading corner", x, y, shadow: 40);
        Piece bulb = lamp.Thing(BULB, 0, -300).Marked(BULB);
        Piece light = bulb.Light(0, 0);
        Piece stand = lamp.Thing(SHADE).Marked(SHADE);
        stand.GetOrAdd<FlatLightReceiver>().pivotOffset = Board.Offset(0, -300); // its foot is out of its own light
        ActionSpriteSwap shade = stand.SwapsPicture(stand.Put(FloorLampOff), FloorLampOn);
        ActionGameObjectActivator dark = bulb.Hides(light);
        stand.SwitchedBy(shade).Does(dark.ExecuteRevert);
    }

    /// <summary>It hangs from the ceiling, which is never saved; the switch remembers whether it was lit.</summary>
    public static void AddPaperLantern(this Backdrop scenery, float x)
    {
        Piece lantern = scenery.Thing(PAPER, x).Marked(PAPER).Layers(CeilingLampOff);
        Piece lit = lantern.Thing("Lit").Glowing();
        lit.Light(0, 112, size: 0.8f);
        lit.Put(CeilingLampOn);
        lantern.SwitchedBy(lantern.Hides(lit));
    }

    private static LightElement Group(this Piece plate, LightType kind, string mark, bool isLit = false)
    {
        DynamicGetReference lamps = plate.Add<DynamicGetReference>();
        lamps.crossSceneReference = Fittings.ReferenceTo(mark);
        lamps.serializableType = typeof(Transform);
        return new LightElement { lightType = kind, lights = lamps, isOnByDefault = isLit };
    }

    private static Moment SwitchedBy(this Piece lamp, ActionBase action) =>
        lamp.Pressed().Wobbles().Sounds(Sounds.Switch.Lamp).Does(action.ExecuteRevert);

    private static ActionSpriteSwap SwapsPicture(this Piece lamp, Piece shown, Picture lit)
    {
        ActionSpriteSwap swap = lamp.Add<ActionSpriteSwap>();
        swap.target = shown.Transform;
        swap.original = shown.Renderer.Sprite;
        swap.swap = lit;
        return swap;
    }

    private static ActionGameObjectActivator Hides(this Piece lamp, Piece lit)
    {
        ActionGameObjectActivator activator = lamp.Add<ActionGameObjectActivator>();
        activator.target = lit.Transform;
        return activator;
    }
}
