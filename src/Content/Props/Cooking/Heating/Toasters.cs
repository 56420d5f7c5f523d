using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>
/// A toaster. After a press it toasts for a while, and a slice of toast jumps out. If there is food in its slot, that is toasted and jumps
/// out instead.
/// </summary>
public static class Toasters
{
    private const float TOASTING_SECONDS = 4.1f; // a little more than the four seconds in which food is done
    private const float JUMP_SECONDS = 0.25f;

    // Pixels from the foot of the toaster. What jumps out falls down beside the toaster: in front of it, the food would seem to stick
    // there.
    private const float SLOT_Y = -48;
    private const float SLOT_WIDTH = 64;
    private const float FALL_X = -84;

    private static readonly Asset<GameObject> _toast = Toy.FoodTemplate("Toast", Toast);

    public static void AddToaster(this Piece worktop, float x, float y)
    {
        Piece toaster = worktop.AddGroup("Toaster", x, y).CastsShadow(radiusX: 54, radiusY: 5);
        Holder slot = toaster.AddContainer(0, SLOT_Y, SLOT_WIDTH, reachAbove: 110).TakesOnly(SocketTagValues.CONSUME_FOOD).Capacity(1)
            .DropsOldestWhenFull();
        Piece idle = toaster.Put(ToasterIdle);
        Piece popping = toaster.Put(ToasterPopping).Hidden(); // the lever jumps up
        Switch toasting = toaster.AddSwitch();
        toaster.Pressed().Wobbles().Sounds(Sounds.Switch.Lever)
            .Does(toasting.AddIdempotentAction().Execute); // a press while the toaster is on doesn't begin anew
        toasting.Hides(idle).Shows(toaster.Put(ToasterToasting)).Loops(Sounds.Clock.Ticking, volume: 0.6f)
            .Streams(Puff.Steam, 0, -70);

        SimpleSpawner slices = toaster.AddOutlet(FALL_X, -170, _toast);
        slices.onlySpawnInEmptyTransforms = false;

        // When the time is up, the slot itself moves beside the toaster with its food, drops the food there, and moves back.
        Switch jumping = toaster.AddSwitch().Moves(slot, FALL_X, -60, JUMP_SECONDS);
        Moment isDone = toasting.TurnsOffAfter(TOASTING_SECONDS);
        isDone.Sounds(Sounds.Kitchen.Toaster).Hops(toaster, height: 22).ShowsBriefly(popping, JUMP_SECONDS).TurnsOn(jumping);
        Moment isBeside = jumping.TurnsOffAfter(JUMP_SECONDS);
        isBeside.Does(AddDropping(slot, slices));
        toaster.AddHeat(slot, toasting);
    }

    /// <summary>Adds an action that drops the food in the slot, or a new slice of toast if the slot is empty.</summary>
    private static Action AddDropping(Holder slot, SimpleSpawner slices)
    {
        ActionConditions drop = slot.Add<ActionConditions>();
        Socket inside = slot.Socket;

        // The action checks both conditions, one after the other. So the one for an empty slot comes first: dropping the food empties the
        // slot, and a slice would follow the food.
        drop.If(When.SocketCount.OfSource.Is(0), slices.SpawnItem);
        drop.AddCase(When.SocketCount.OfSource.Above(0)).executeEvents!
            .WireCall(() => inside.TryToRemoveAll(drop: true, supressWarnings: true));
        return drop.Execute;
    }

    /// <summary>Cooks the food in the slot while the toaster is on.</summary>
    /// <remarks>
    /// A <see cref="Grill"/> does this. It has no other way to be switched on and off than a tap on its switch. So the toaster has a switch
    /// that no finger can touch, and taps that itself.
    /// </remarks>
    private static void AddHeat(this Piece toaster, Holder slot, Switch toasting)
    {
        Piece wires = toaster.AddGroup("Wires").TouchArea(0, SLOT_Y, width: SLOT_WIDTH, height: SLOT_WIDTH);
        Clickable grillSwitch = wires.Clickable;
        grillSwitch.clickableCollider.IsEnabled = false;
        Grill grill = toaster.Add<Grill>();
        grill.foodSocket = slot.Socket;
        grill.grillSwitch = grillSwitch;
        toasting.TurnedOn.Does(grillSwitch.SimulateTap);
        toasting.TurnedOff.Does(grillSwitch.SimulateTap);
    }
}
