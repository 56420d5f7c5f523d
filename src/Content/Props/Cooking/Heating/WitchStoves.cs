using static Content.Pictures.WitchKitchen;
using Burner = Framework.Custom.CorvelleSecondStove.Stove;

namespace Content.Cooking;

/// <summary>
/// The witch's stove, with its pots, lids and pan. Three burners have a knob each, and cook food even without a pot. The component
/// <see cref="CorvelleSecondStove"/> lights and puts out the burners.
/// </summary>
public static class WitchStoves
{
    private const float BURNER_SPACING = 112; // pixels
    private const float KNOB_Y = -112; // pixels from the foot of the stove
    private const float BURNER_Y = -158; // pixels from the foot of the stove

    private static readonly Asset<SocketTag> _potLid = SocketTagValues.DefineTag("POT_LID");

    /// <returns>The places on the burners, from left to right.</returns>
    public static Holder[] AddWitchStove(this Stage room, float x, float y)
    {
        Piece stove = room.AddFurniture("Witch's stove", x, y, shadowRadius: 175);
        stove.Put(Pictures.WitchKitchen.Stove).WobblesWhenPressed(Sounds.Tap.Metal);
        stove.AddShelf(left: -166, right: 166, y: BURNER_Y);
        List<Holder> places = [];
        List<Burner> burners = [];
        foreach (float burnerX in new float[] { -BURNER_SPACING, 0, BURNER_SPACING })
        {
            (Holder place, Burner burner) = stove.AddBurner(burnerX);
            places.Add(place);
            burners.Add(burner);
        }
        stove.Add<CorvelleSecondStove>().stoveList = burners;
        return [.. places];
    }

    /// <summary>Makes a pot of soup, in which food cooks. If a baby is put into the pot, it hops off the stove.</summary>
    public static Toy NewCoralPot() => NewSoupPot("Coral pot", PotCoralBack, PotCoralFront, soup: Color.Hex(0xffb83d));

    /// <inheritdoc cref="NewCoralPot"/>
    public static Toy NewPlumPot() => NewSoupPot("Plum pot", PotPlumBack, PotPlumFront, soup: Color.Hex(0x9be04a));

    public static Toy NewCoralLid() => NewLid(PotCoralLid);

    public static Toy NewPlumLid() => NewLid(PotPlumLid);

    public static Toy NewFlatPan() =>
        Toy.FromPicture(Pan, Stuff.Metal).Named("Flat pan").Carries(front: null, bottom: -14, capacity: 1)
            .FitsInto(SocketTagValues.KITCHEN_STOVE).ReactsToFlames(Sounds.Kitchen.Sizzle, steamY: -30);

    private static Toy NewSoupPot(string name, Picture back, Picture front, Color soup)
    {
        // Pixels from the pot's pivot. Positions inside the pot count from its bottom instead.
        const float BOTTOM_Y = -44;
        const float LID_Y = -60;
        const float OPENING_Y = -66;

        Toy pot = Toy.FromPicture(back, Stuff.Metal).Named(name).Carries(front, BOTTOM_Y, capacity: 3);
        pot.Inside.Put(Soup, 0, -BOTTOM_Y).Tinted(soup);
        pot.Inside.TakesDrinks(OPENING_Y - BOTTOM_Y, width: 90, emptied: pot.Tapped);
        pot.FitsInto(SocketTagValues.KITCHEN_STOVE).ReactsToFlames(Sounds.Water.Boiling, steamY: -80);
        pot.SoundsWhenTapped(Sounds.ToyMusic.Drum, Sounds.ToyMusic.Drum, Sounds.ToyMusic.Cymbal); // one after another
        pot.Look.AddSpot(0, LID_Y, _potLid).ReceivesWithSound(Sounds.Tap.Metal);
        return pot.HidesBabies();
    }

    /// <summary>Makes a lid that fits both pots, and sounds like a cymbal.</summary>
    private static Toy NewLid(Picture look) =>
        Toy.FromPicture(look, Stuff.Metal).FitsInto(_potLid).SoundsWhenTapped(Sounds.ToyMusic.Cymbal);

    /// <returns>The place for a pot or for food, and what the stove's component needs to know of the burner.</returns>
    private static (Holder Place, Burner Burner) AddBurner(this Piece stove, float x)
    {
        Piece hob = stove.AddGroup("Burner", x, BURNER_Y);
        Piece glow = hob.AddGlow();
        Holder ring = hob.AddRing();
        Piece knob = stove.AddBurnerKnob(x);

        // The stove's component fades the glow, and plays a sound on the knob. Flames and heat are shown while that sound is heard.
        Piece heat = hob.AddGroup("Heat");
        heat.AddSteam(ring);
        hob.AddFlames(knob, heat);
        return (ring, new() { switcher = knob.Clickable, heatSprite = glow.Renderer, socket = ring.Socket });
    }

    /// <summary>Adds the glow of a hot burner. The stove's component fades it in and out.</summary>
    private static Piece AddGlow(this Piece hob)
    {
        Piece glow = hob.Put(BurnerGlow, 0, -4).Glowing().Tinted(Color.White.WithAlpha(0));
        glow.Add<ActionSpriteTint>().target = glow.Transform;
        return glow;
    }

    /// <summary>Adds the place for a pot or a pan, or for food without any.</summary>
    private static Holder AddRing(this Piece hob) =>
        new Holder(hob.AddGroup("Ring"), Board.Box(0, -50, width: 110, height: 150),
            SocketTagValues.KITCHEN_STOVE, SocketTagValues.CONSUME_FOOD)
            .WithoutPreview() // the flames already move the picture of a pot that is held over them
            .HoldsByTheFoot().RequiresExactAim();

    /// <summary>Adds steam to this part of a burner, which is shown while something is on the ring.</summary>
    private static void AddSteam(this Piece heat, Holder ring)
    {
        Piece steam = heat.AddGroup("Steam", 0, -90);
        Puff.Steam.StreamFrom(steam).autoPlay = true;
        ring.TurnsOnWhileFull(ring.AddSwitch().Shows(steam));
    }

    /// <summary>Adds the flames, over which pots react, and shows the heat together with them.</summary>
    private static void AddFlames(this Piece hob, Piece knob, Piece heat)
    {
        ActionModuleAudioControl burning = knob.AddSoundPlayer(Sounds.House.Fire).control;
        Switch lit = hob.AddSwitch().Shows(hob.AddLure(Stoves.FLAMES, 0, -45, width: 90, height: 110)).Shows(heat);
        knob.WhenStarted(burning).TurnsOn(lit).Sounds(Sounds.House.Ignite, volume: 0.5f);
        knob.WhenRevertStarted(burning).TurnsOff(lit);
    }

    /// <summary>Adds the knob of a burner, which makes a quarter turn at each touch.</summary>
    private static Piece AddBurnerKnob(this Piece stove, float x)
    {
        stove.Put(BurnerSwitchRing, x, KNOB_Y);
        Piece knob = stove.Put(BurnerSwitch, x, KNOB_Y).Tinted(CorvelleSecondStove.Off);
        ActionTransform turn = Motions.TurnFurther(knob, degrees: 90, seconds: 0.2f, EaseType.BackOut);
        knob.TouchArea(0, 0, width: 90, height: 90).Pulled().Sounds(Sounds.Switch.Knob).Does(turn.Execute).CountsAsTap();
        knob.Clickable.inputCoolDown = 0.5f; // seconds, in which the glow of the burner changes
        return knob;
    }
}
