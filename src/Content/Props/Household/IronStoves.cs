using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>A stove that snaps up and burns what is let go before it, and a lever for its draught, which is remembered.</summary>
public static class IronStoves
{
    private const string DRAUGHT = "CellarStoveDraught";
    // Pixels; seconds.
    private const float FIRE = -58;
    private const float TOP = -218;
    private const float HATCH_SHUTS_AFTER = 1.2f;

    private static readonly Puff _smoke = new("Stove's smoke", Puff.Recipe.Smoke with { Order = 10 }); // in front of what burns

    /// <param name="leverX">Of the lever on the wall, from the stove.</param>
    /// <param name="leverY">The same, down.</param>
    public static void AddIronStove(this Stage room, float x, float y, float leverX, float leverY)
    {
        Piece stove = room.Stand("Iron stove", x, y, shadow: 104);
        stove.Put(StovePipe).Answers(Sounds.Tap.Metal);
        stove.Layers(StoveInside);
        Holder burning = stove.Container(0, FIRE, width: 110, reach: 70)
            .Taking(SocketTagValues.SANITARY_TRASHCAN).WithoutPreview();

        Piece fire = stove.Thing("Fire").Glowing();
        Piece embers = fire.Joint("Embers", 0, -52);
        Piece flames = fire.Put(StoveFire1);
        embers.Put(StoveFire1, 0, 52);
        embers.Scaled(1, 0.5f);
        stove.Always().Flickers(flames, secondsEach: 0.15f, StoveFire1, StoveFire2, StoveFire3);
        Piece body = stove.Put(StoveBody);
        Piece needle = stove.Put(StoveNeedle, 0, -176).Turned(-70);
        stove.Shelf(-88, 88, TOP);
        Switch hot = stove.Switch().Shows(flames).Hides(embers).Shows(stove.Light(0, -80, size: 0.5f)).Tilts(needle, 60)
            .Streams(_smoke, 0, -600);
        body.TouchArea(0, -186, 200, 92).Pressed().Wobbles().Sounds(Sounds.Body.Hiccup).Puffs(_smoke, 0, -40);

        // Apart, so that the open one covers nothing.
        Piece shut = stove.Put(StoveHatchClosed);
        Piece ajar = stove.Put(StoveHatchOpen);
        Switch hatch = stove.Switch().FlippedBy(shut, ajar).Locked(shut).Opens(shut, ajar, DoorSounds.Cupboard);
        ParticleSystemEntity belch = _smoke.AddTo(stove.Thing("Belch", 0, -130));
        burning.AddFire();
        burning.Given.TurnsOn(hatch).Sounds(Sounds.House.Ignite).Puffs(Puff.Sparkles, 0, -20)
            .After(HATCH_SHUTS_AFTER).TurnsOff(hatch).Sounds(Sounds.Body.Toot).Wobbles(body).Does(belch.Play);

        room.Thing("Lever", x + leverX, y + leverY).AddRememberedLever(hot);
    }

    private static void AddFire(this Holder burning)
    {
        SocketDestroyOnReceive fire = burning.Add<SocketDestroyOnReceive>();
        fire.socket = burning.Socket;
        fire.destroyInstant = false;
        burning.Add<BeforeDestroyHandler>().psGo = _smoke.Value.GameObject;
    }

    // The device keeps the choice, so that it outlasts even a new world.
    private static void AddRememberedLever(this Piece lever, Switch draught)
    {
        Piece up = lever.Put(LeverUp);
        Piece down = lever.Put(LeverDown);
        up.Pulled().Sounds(Sounds.Switch.Lever).TurnsOff(draught);
        down.Pulled().Sounds(Sounds.Switch.Lever).TurnsOn(draught);
        draught.Shows(up).Hides(down);
        PlayerPrefsSettings remembered = up.Remembers(0);
        down.Remembers(1);

        DynamicGetObject answer = lever.Add<DynamicGetObject>();
        answer.objectProvider = Wiring.Get(() => remembered.GetValueInt());
        DataHolderInt read = lever.Add<DataHolderInt>();
        ActionConditions recall = lever.Add<ActionConditions>();
        recall.AddCase(When.HeldInt.OfSource.Is(1)).executeEvents!.Wire(draught.State.Execute);
        recall.AddCase(When.HeldInt.OfSource.Is(0)).executeEvents!.Wire(draught.State.Revert);
        lever.AfterLoad().Event.WireCall(() => read.SetValue(answer.Supplied<int>(), 0, add: true)).Wire(recall.Execute);
    }

    private static PlayerPrefsSettings Remembers(this Piece button, int position)
    {
        PlayerPrefsSettings settings = button.Add<PlayerPrefsSettings>();
        settings.keyInt = DRAUGHT;
        settings.valueInt = position;
        settings.defaultValue = 1;
        settings.isString = false;
        settings.isInt = true;
        return settings;
    }
}
