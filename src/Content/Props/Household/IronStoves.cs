using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>
/// An iron stove, which burns whatever is let go in front of its hatch. A lever on the wall opens its draught, and the fire then blazes.
/// </summary>
public static class IronStoves
{
    private const string DRAUGHT_KEY = "CellarStoveDraught"; // the key under which the device remembers how the lever was left
    private const int SHUT = 0; // the draught is shut, and the fire is low
    private const int OPEN = 1; // the draught is open, and the fire blazes

    // The needle of the thermometer, in degrees from upright.
    private const float COLD = -70;
    private const float HOT = 60;

    // Pixels from the foot of the stove.
    private const float FIRE_Y = -58;
    private const float TOP_Y = -218;
    private const float PIPE_END_Y = -600;

    private const float SECONDS_TO_SHUT_HATCH = 1.2f; // after something has come into the fire

    /// <summary>Smoke that is drawn in front of what burns.</summary>
    private static readonly Puff _smoke = new("Stove's smoke", Puff.Recipe.Smoke with { SortingOrder = 10 });

    /// <summary>Adds the stove with its foot at this position, and the lever beside it.</summary>
    /// <param name="leverX">How far to the right of the stove the lever is.</param>
    /// <param name="leverY">How far below the stove's foot the lever is; above it, this is negative.</param>
    public static void AddIronStove(this Stage room, float x, float y, float leverX, float leverY)
    {
        Piece stove = room.AddFurniture("Iron stove", x, y, shadowRadius: 104);
        stove.Put(StovePipe).WobblesWhenPressed(Sounds.Tap.Metal);
        stove.Layers(StoveInside);
        Holder inside = stove.AddContainer(0, FIRE_Y, width: 110, reachAbove: 70)
            .TakesOnly(SocketTagValues.SANITARY_TRASHCAN).WithoutPreview();

        (Piece embers, Piece flames) = stove.AddFlames();
        Piece body = stove.Put(StoveBody);
        Piece needle = stove.Put(StoveNeedle, 0, -176).Turned(COLD);
        stove.AddShelf(left: -88, right: 88, TOP_Y);
        Switch draught = stove.AddSwitch(); // on while the draught is open
        draught.Shows(flames).Hides(embers).Shows(stove.AddLight(0, -80, size: 0.5f));
        draught.Tilts(needle, HOT).Streams(_smoke, 0, PIPE_END_Y);
        body.TouchArea(0, -186, width: 200, height: 92).Pressed().Wobbles().Sounds(Sounds.Body.Hiccup).Puffs(_smoke, 0, -40);

        Switch hatch = stove.AddHatch();
        ParticleSystemEntity belch = _smoke.AddTo(stove.AddGroup("Belch", 0, -130));
        inside.BurnsThings();

        // The hatch opens for whatever comes into the fire, and shuts again with a belch of smoke.
        Moment fed = inside.GivenByFinger.TurnsOn(hatch).Sounds(Sounds.House.Ignite).Puffs(Puff.Sparkles, 0, -20);
        fed.After(SECONDS_TO_SHUT_HATCH).TurnsOff(hatch).Sounds(Sounds.Body.Toot).Wobbles(body).Does(belch.Play);

        room.AddGroup("Lever", x + leverX, y + leverY).AddRememberedLever(draught);
    }

    /// <summary>Adds the embers of the low fire, and the flames of the blazing one.</summary>
    private static (Piece Embers, Piece Flames) AddFlames(this Piece stove)
    {
        const float FLAMES_FOOT = 52; // pixels above the foot of the stove

        // The embers are the picture of the flames at half its height. Their pivot has to be at the foot of the flames: about the foot of
        // the stove, where the picture has its pivot, the embers would also sink.
        Piece fire = stove.AddGroup("Fire").Glowing();
        Piece embers = fire.AddPivot("Embers", 0, -FLAMES_FOOT);
        Piece flames = fire.Put(StoveFire1);
        embers.Put(StoveFire1, 0, FLAMES_FOOT);
        embers.Scaled(1, 0.5f);
        stove.Always().Animates(flames, secondsEach: 0.15f, StoveFire1, StoveFire2, StoveFire3);
        return (embers, flames);
    }

    /// <summary>Adds the hatch, which a finger opens and shuts.</summary>
    /// <returns>A switch that is on while the hatch is open.</returns>
    private static Switch AddHatch(this Piece stove)
    {
        // Each picture has a touch area of its own, so that the open hatch doesn't keep fingers from the fire.
        Piece shut = stove.Put(StoveHatchClosed);
        Piece open = stove.Put(StoveHatchOpen);
        Switch hatch = stove.AddSwitch().FlippedBy(shut, open).OpenedByKey(shut);
        hatch.Opens(shut, open, DoorSounds.Cupboard);
        return hatch;
    }

    /// <summary>Makes whatever comes into this holder turn black and vanish. It comes back later, where it was at first.</summary>
    private static void BurnsThings(this Holder inside)
    {
        SocketDestroyOnReceive fire = inside.Add<SocketDestroyOnReceive>();
        fire.socket = inside.Socket;
        fire.destroyInstant = false; // a thing is seen to burn before it vanishes

        // This component turns things black, in a puff of smoke.
        inside.Add<BeforeDestroyHandler>().psGo = _smoke.Value.GameObject;
    }

    /// <summary>
    /// Adds a lever that opens and shuts the draught when a finger pulls at it. The device itself remembers how the lever was left, even
    /// when a new world is begun.
    /// </summary>
    private static void AddRememberedLever(this Piece lever, Switch draught)
    {
        Piece up = lever.Put(LeverUp);
        Piece down = lever.Put(LeverDown);
        up.Pulled().Sounds(Sounds.Switch.Lever).TurnsOff(draught);
        down.Pulled().Sounds(Sounds.Switch.Lever).TurnsOn(draught);
        draught.Shows(up).Hides(down);
        PlayerPrefsSettings settings = up.Remembers(SHUT); // a press on the upper picture shuts the draught
        down.Remembers(OPEN);
        lever.Recalls(settings, draught); // those of the other picture would do as well, since both have the same key
    }

    /// <summary>Opens or shuts the draught at the beginning of each visit, as the device remembers it.</summary>
    /// <param name="settings">Reads what the device remembers.</param>
    private static void Recalls(this Piece lever, PlayerPrefsSettings settings, Switch draught)
    {
        // Conditions can't ask the device, but only what the lever holds. So "remembered" reads the device, "held" gets a copy of that, and
        // "recall" moves the draught accordingly.
        DynamicGetObject remembered = lever.Add<DynamicGetObject>();
        remembered.objectProvider = Wiring.Get(() => settings.GetValueInt());
        DataHolderInt held = lever.Add<DataHolderInt>();
        ActionConditions recall = lever.Add<ActionConditions>();
        recall.If(When.HeldInt.OfSource.Is(OPEN), draught.State.Execute);
        recall.If(When.HeldInt.OfSource.Is(SHUT), draught.State.Revert);

        Moment visitBegins = lever.AfterLoad();
        visitBegins.Event.WireCall(() => held.SetValue(remembered.Supplied<int>(), index: 0, add: true));
        visitBegins.Does(recall.Execute);
    }

    /// <summary>Makes the device remember a choice when a finger presses this picture of the lever.</summary>
    private static PlayerPrefsSettings Remembers(this Piece picture, int choice)
    {
        PlayerPrefsSettings settings = picture.Add<PlayerPrefsSettings>();
        settings.keyInt = DRAUGHT_KEY;
        settings.valueInt = choice;
        settings.defaultValue = OPEN; // at the first visit
        settings.isString = false;
        settings.isInt = true; // the choice is a number
        return settings;
    }
}
