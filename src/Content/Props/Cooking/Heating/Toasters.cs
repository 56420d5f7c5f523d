using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>
/// A press sends the bread down, and after a while a slice jumps out. Whatever food is put in gets brown and jumps out in its place.
/// </summary>
public static class Toasters
{
    // Seconds; food is done after four.
    private const float TOASTS_FOR = 4.1f;
    private const float POPS_FOR = 0.25f;
    private const float SLOT = -48;
    private const float SLOT_WIDTH = 64;

    private static readonly Bitten _bitten = new(Toast);
    private static readonly Asset<GameObject> _toast = Toy.FoodTemplate("Toast", Toast);

    public static void AddToaster(this Piece worktop, float x, float y)
    {
        Piece toaster = worktop.Thing("Toaster", x, y).Shadow(54, 5);
        Holder slot = toaster.Container(0, SLOT, SLOT_WIDTH, reach: 110).Taking(SocketTagValues.CONSUME_FOOD).For(1).Swapping();
        Piece idle = toaster.Put(ToasterIdle);
        Piece popping = toaster.Put(ToasterPopping).Hidden();
        Switch toasting = toaster.Switch();
        toaster.Pressed().Wobbles().Sounds(Sounds.Switch.Lever).Does(toasting.OnlyChanges().Execute); // once down, it stays so
        toasting.Hides(idle).Shows(toaster.Put(ToasterToasting)).Loops(Sounds.Clock.Ticking, volume: 0.6f)
            .Streams(Puff.Steam, 0, -70);

        SimpleSpawner slices = toaster.Outlet(-84, -170, _toast);
        slices.onlySpawnInEmptyTransforms = false;
        Switch flying = toaster.Switch().Moves(slot, -84, -60, POPS_FOR); // before the toaster, it would seem to stick to that
        toasting.Lasts(TOASTS_FOR).Sounds(Sounds.Kitchen.Toaster).Hops(toaster, height: 22)
            .Flashes(popping, POPS_FOR).TurnsOn(flying);
        flying.Lasts(POPS_FOR).Does(PopsOut(slot, slices));
        toaster.Toasts(slot, toasting);
    }

    /// <summary>What is in the slot, or else a slice.</summary>
    private static Action PopsOut(Holder slot, SimpleSpawner slices)
    {
        ActionConditions full = slot.Add<ActionConditions>();
        Socket inside = slot.Socket;
        full.AddCase(When.SocketCount.OfSource.Is(0)).executeEvents!.Wire(slices.SpawnItem); // first, for the other empties it
        full.AddCase(When.SocketCount.OfSource.Above(0)).executeEvents!
            .WireCall(() => inside.TryToRemoveAll(drop: true, supressErrors: true));
        return full.Execute;
    }

    // It is a grill that nobody switches but itself.
    private static void Toasts(this Piece toaster, Holder slot, Switch toasting)
    {
        Piece wires = toaster.Thing("Wires").TouchArea(0, SLOT, SLOT_WIDTH, SLOT_WIDTH);
        wires.Clickable.clickableCollider.IsEnabled = false;
        Grill grill = toaster.Add<Grill>();
        grill.foodSocket = slot.Socket;
        grill.grillSwitch = wires.Clickable;
        toasting.TurnedOn.Does(wires.Clickable.SimulateTap);
        toasting.TurnedOff.Does(wires.Clickable.SimulateTap);
    }
}
