using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>A grill on legs. While its fire burns, food on it gets brown, and then black.</summary>
public static class Grills
{
    private const float GRATE_Y = -160; // pixels from the foot of the grill
    private const float GRATE_WIDTH = 230; // pixels

    /// <returns>The grate.</returns>
    public static Holder AddGrill(this Stage room, float x, float y)
    {
        Piece grill = room.AddFurniture("Grill", x, y, shadowRadius: 120).Layers(GrillBack);
        Piece fire = grill.AddGroup("Fire").Glowing().Layers(GrillGlow);
        Piece flames = fire.Put(GrillFire1);
        grill.Put(GrillGrate);
        Holder grate = grill.AddContainer(0, GRATE_Y, GRATE_WIDTH, reachAbove: 90)
            .TakesOnly(SocketTagValues.CONSUME_FOOD).Capacity(3).WithoutPreview();
        grill.Put(GrillFront);
        grill.AddShelf(left: -190, right: 190, y: -152);
        grill.WobblesWhenPressed(Sounds.Tap.Metal);

        Switch burning = grill.AddSwitch().Shows(fire).Animates(flames, secondsEach: 0.12f, GrillFire1, GrillFire2, GrillFire3);
        Switch sizzling = grill.AddSwitch().Loops(Sounds.Kitchen.Sizzle, volume: 0.6f).Streams(Puff.Steam, 0, GRATE_Y - 20);

        Piece knob = grill.AddGroup("Knob", 0, -98);
        Piece off = knob.Put(GrillSwitchOff);
        Piece on = knob.Put(GrillSwitchOn).Glowing();
        knob.TouchArea(0, 0, width: 80, height: 80).Pulled().Wobbles().Sounds(Sounds.Switch.Knob).CountsAsTap();
        burning.Hides(off).Shows(on).TurnedOn.Sounds(Sounds.House.Ignite);

        Grill cooking = grill.Add<Grill>();
        cooking.foodSocket = grate.Socket;
        cooking.grillSwitch = knob.Clickable;
        cooking.fireAudioClip = Sounds.House.Fire;
        grill.When(cooking.OnStartGrill).TurnsOn(burning);
        grill.When(cooking.OnStopGrill).TurnsOff(burning);

        // These events come for each piece of food. Only the first one starts the sizzling, so that it does not begin anew each time.
        ActionConditions sizzle = sizzling.AddIdempotentAction();
        grill.When(cooking.OnGrillNotEmpty).Does(sizzle.Execute);
        grill.When(cooking.OnGrillEmpty).Does(sizzle.Revert);
        return grate;
    }
}
