using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>
/// A toaster. After a press it toasts for a while, and a slice of toast jumps out. If there is food in its slot, that is toasted and jumps
/// out instead.
/// </summary>
public static class Toasters
{
    private const float TOASTING_SECONDS = 4.1f; // food needs four to be done
    private const float JUMP_SECONDS = 0.25f;
    private const float SLOT_Y = -48; // pixels
    private const float SLOT_WIDTH = 64; // pixels

    private static readonly Asset<GameObject> _toast = Toy.FoodTemplate("Toast", Toast);

    public static void AddToaster(this Piece worktop, float x, float y)
    {
        Piece toaster = worktop.AddGroup("Toaster", x, y).CastsShadow(radiusX: 54, radiusY: 5);
        Holder slot = toaster.AddContainer(0, SLOT_Y, SLOT_WIDTH, reachAbove: 110).TakesOnly(SocketTagValues.CONSUME_FOOD).Capacity(1)
            .DropsOldestWhenFull();
        Piece idle = toaster.Put(ToasterIdle);
        Piece popping = toaster.Put(ToasterPopping).Hidden();
        Switch toasting = toaster.AddSwitch();
        toaster.Pressed().Wobbles().Sounds(Sounds.Switch.Lever).Does(toasting.AddIdempotentAction().Execute);
        toasting.Hides(idle).Shows(toaster.Put(ToasterToasting)).Loops(Sounds.Clock.Ticking, volume: 0.6f)
            .Streams(Puff.Steam, 0, -70);

        SimpleSpawner slices = toaster.AddOutlet(-84, -170, _toast);
        slices.onlySpawnInEmptyTransforms = false;

        // The food flies aside before it falls. If it fell in front of the toaster, it would seem to stick to that.
        Switch flying = toaster.AddSwitch().Moves(slot, -84, -60, JUMP_SECONDS);
        toasting.TurnsOffAfter(TOASTING_SECONDS).Sounds(Sounds.Kitchen.Toaster).Hops(toaster, height: 22)
            .ShowsBriefly(popping, JUMP_SECONDS).TurnsOn(flying);
        flying.TurnsOffAfter(JUMP_SECONDS).Does(AddDropping(slot, slices));
        toaster.AddHeat(slot, toasting);
    }

    /// <summary>Adds an action that drops the food in the slot, or a new slice of toast if the slot is empty.</summary>
    private static Action AddDropping(Holder slot, SimpleSpawner slices)
    {
        ActionConditions drop = slot.Add<ActionConditions>();
        Socket inside = slot.Socket;

        // Both conditions are checked, one after the other. If the full slot came first, it would be empty by the second check.
        drop.If(When.SocketCount.OfSource.Is(0), slices.SpawnItem);
        drop.AddCase(When.SocketCount.OfSource.Above(0)).executeEvents!
            .WireCall(() => inside.TryToRemoveAll(drop: true, supressWarnings: true));
        return drop.Execute;
    }

    /// <summary>Cooks the food in the slot while the toaster is on.</summary>
    /// <remarks>
    /// This is the work of a grill, which is switched on by one tap, and off by the next. So it gets a hidden switch that no finger can
    /// touch, and the toaster taps that whenever it goes on or off.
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
