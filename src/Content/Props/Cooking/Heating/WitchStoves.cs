using static Content.Pictures.WitchKitchen;
using Burner = Framework.Custom.CorvelleSecondStove.Stove;

namespace Content.Cooking;

/// <summary>The witch's stove: three burners, each with a switch, for pots and for whatever food is put on them.</summary>
public static class WitchStoves
{
    private const float APART = 112; // pixels
    private const float SWITCHES = -112; // pixels
    private const float RINGS = -158; // pixels
    private const float TURNS_IN = 0.2f; // seconds

    private static readonly Asset<SocketTag> _potLid = SocketTagValues.DefineTag("POT_LID");

    /// <returns>Its burners.</returns>
    public static Holder[] AddWitchStove(this Stage room, float x, float y)
    {
        Piece stove = room.Stand("Witch's stove", x, y, shadow: 175);
        stove.Put(Pictures.WitchKitchen.Stove).Answers(Sounds.Tap.Metal);
        stove.Shelf(-166, 166, RINGS);
        (Holder Ring, Burner Burner)[] made = [.. new[] { -APART, 0, APART }.Select(stove.AddBurner)];
        stove.Add<CorvelleSecondStove>().stoveList = [.. made.Select(one => one.Burner)];
        return [.. made.Select(one => one.Ring)];
    }

    /// <summary>A pot of soup. What is put into it cooks along, unless it is a baby: then the pot hops off the stove.</summary>
    public static Toy NewCoralPot() => NewSoupPot("Coral pot", PotCoralBack, PotCoralFront, 0xffb83d);

    public static Toy NewPlumPot() => NewSoupPot("Plum pot", PotPlumBack, PotPlumFront, 0x9be04a);

    public static Toy NewCoralLid() => NewLid(PotCoralLid);

    public static Toy NewPlumLid() => NewLid(PotPlumLid);

    public static Toy NewFlatPan() =>
        Toy.Loose(Pan, Stuff.Metal).Named("Flat pan").Carries(front: null, bottom: -14, capacity: 1).Tagged(SocketTagValues.KITCHEN_STOVE)
            .ReactsOver(Stoves.FLAMES, tilt: 0, Sounds.Kitchen.Sizzle, Puff.Steam, 0, -30);

    private static Toy NewSoupPot(string name, Picture back, Picture front, int soup)
    {
        const float BOTTOM = -44;

        Toy pot = Toy.Loose(back, Stuff.Metal).Named(name).Carries(front, BOTTOM, capacity: 3);
        pot.Inside.Put(Soup, 0, -BOTTOM).Tinted(Color.Hex(soup));
        pot.Inside.TakesDrinks(-66 - BOTTOM, width: 90, emptied: pot.Tapped);
        pot.Tagged(SocketTagValues.KITCHEN_STOVE).Says(Sounds.Play.Drum, Sounds.Play.Drum, Sounds.Play.Cymbal)
            .ReactsOver(Stoves.FLAMES, tilt: 0, Sounds.Water.Boiling, Puff.Steam, 0, -80);
        pot.Look.Spot(0, -60, _potLid).Sounding(Sounds.Tap.Metal);
        return pot.HidesBabies();
    }

    /// <summary>It fits every pot, and rings like a cymbal.</summary>
    private static Toy NewLid(Picture look) => Toy.Loose(look, Stuff.Metal).Tagged(_potLid).Says(Sounds.Play.Cymbal);

    private static (Holder, Burner) AddBurner(this Piece stove, float x)
    {
        Piece hob = stove.Thing("Burner", x, RINGS);
        Piece glow = hob.Put(BurnerGlow, 0, -4).Glowing().Tinted(Color.White.WithAlpha(0));
        glow.Add<ActionSpriteTint>().target = glow.Transform;
        Holder ring = new Holder(hob.Thing("Ring"), Board.Box(0, -50, 110, 150),
            SocketTagValues.KITCHEN_STOVE, SocketTagValues.CONSUME_FOOD)
            .WithoutPreview() // the flames move the same picture
            .ByTheFoot().Choosy();

        stove.Put(BurnerSwitchRing, x, SWITCHES);
        Piece knob = stove.Put(BurnerSwitch, x, SWITCHES).Tinted(CorvelleSecondStove.Off);
        ActionTransform turn = Motions.Turn(knob, 0, TURNS_IN, EaseType.BackOut);
        turn.m_transform.Rotation.animationType = ActionModule.AnimateType.ChangeBy;
        turn.m_transform.Rotation.rotation = -90;
        knob.TouchArea(0, 0, 90, 90).Pulled().Sounds(Sounds.Switch.Knob).Does(turn.Execute).CountsAsTap();
        knob.Clickable.inputCoolDown = 0.5f; // as long as it takes to glow up

        // Whatever stands on a lit one steams.
        Piece heat = hob.Thing("Heat");
        Piece steam = heat.Thing("Steam", 0, -90);
        Puff.Steam.StreamFrom(steam).autoPlay = true;
        ring.Works(ring.Switch().Shows(steam));

        ActionModuleAudioControl burning = knob.Player(Sounds.House.Fire).control;
        Switch lit = hob.Switch().Shows(hob.Lure(Stoves.FLAMES, 0, -45, width: 90, height: 110)).Shows(heat);
        knob.When(burning.ExecuteStarted ??= new()).TurnsOn(lit).Sounds(Sounds.House.Ignite, 0.5f);
        knob.When(burning.RevertStarted ??= new()).TurnsOff(lit);
        return (ring, new() { switcher = knob.Clickable, heatSprite = glow.Renderer, socket = ring.Socket });
    }
}
