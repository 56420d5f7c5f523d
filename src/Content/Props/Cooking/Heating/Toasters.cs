using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>
/// A toaster. After a press it toasts for a while, and a slice of toast jumps out. If there is food in its slot, that is toasted and jumps
/// out instead.
/// </summary>
public static class Toasters
{
    private const float TOASTING_SECONDS = 4.1f; // a little longer than the four in which food is done
    private const float JUMP_SECONDS = 0.25f;
    private const float SLOT_Y = -48; // pixels
    private const float SLOT_WIDTH = 64; // pixels

    // Makes the pictures of each bite. Nothing reads this field, since BittenPictures finds it by itself.
    private static readonly Picture[] _bitten = BittenPictures.FromTheRight(Toast);

    private static readonly Asset<GameObject> _toast = Toy.FoodTemplate("Toast", Toast);

    public static void AddToaster(this Piece worktop, float x, float y)
    {
        Piece toaster = worktop.AddGroup("Toaster", x, y).CastsShadow(radiusX: 54, radiusY: 5);
        Holder slot = toaster.AddContainer(0, SLOT_Y, SLOT_WIDTH, reachAbove: 110).TakesOnly(SocketTagValues.CONSUME_FOOD).Capacity(1)
            .DropsOldestWhenFull();
        Piece idle = toaster.Put(ToasterIdle);
        Piece popping = toaster.Put(ToasterPopping).Hidden();
        Switch toasting = toaster.AddSwitch();
        // a second press changes nothing
        toaster.Pressed().Wobbles().Sounds(Sounds.Switch.Lever).Does(toasting.AddIdempotentAction().Execute);
        toasting.Hides(idle).Shows(toaster.Put(ToasterToasting)).Loops(Sounds.Clock.Ticking, volume: 0.6f)
            .Streams(Puff.Steam, 0, -70);

        SimpleSpawner slices = toaster.AddOutlet(-84, -170, _toast);
        slices.onlySpawnInEmptyTransforms = false;

        // The food flies aside before it falls. If it fell in front of the toaster, it would seem to stick to that.
        Switch flying = toaster.AddSwitch().Moves(slot, -84, -60, JUMP_SECONDS);
        toasting.TurnsOffAfter(TOASTING_SECONDS).Sounds(Sounds.Kitchen.Toaster).Hops(toaster, height: 22)
            .ShowsBriefly(popping, JUMP_SECONDS).TurnsOn(flying);
        flying.TurnsOffAfter(JUMP_SECONDS).Does(Drops(slot, slices));
        toaster.Toasts(slot, toasting);
    }

    /// <summary>Makes an action that drops the food in the slot, or a new slice of toast if the slot is empty.</summary>
    private static Action Drops(Holder slot, SimpleSpawner slices)
    {
        ActionConditions drop = slot.Add<ActionConditions>();
        Socket inside = slot.Socket;

        // The empty slot comes first, since the other case empties it.
        drop.If(When.SocketCount.OfSource.Is(0), slices.SpawnItem);
        drop.AddCase(When.SocketCount.OfSource.Above(0)).executeEvents!
            .WireCall(() => inside.TryToRemoveAll(drop: true, supressWarnings: true));
        return drop.Execute;
    }

    /// <summary>
    /// Cooks the food in the slot while the toaster is on. It uses the component of a grill, whose switch the toaster taps: no finger can.
    /// </summary>
    private static void Toasts(this Piece toaster, Holder slot, Switch toasting)
    {
        Piece wires = toaster.AddGroup("Wires").TouchArea(0, SLOT_Y, width: SLOT_WIDTH, height: SLOT_WIDTH);
        wires.Clickable.clickableCollider.IsEnabled = false;
        Grill grill = toaster.Add<Grill>();
        grill.foodSocket = slot.Socket;
        grill.grillSwitch = wires.Clickable;
        toasting.TurnedOn.Does(wires.Clickable.SimulateTap); // the first tap lights the grill
        toasting.TurnedOff.Does(wires.Clickable.SimulateTap); // the next one puts it out
    }
}
