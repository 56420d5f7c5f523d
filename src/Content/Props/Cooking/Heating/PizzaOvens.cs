using Content.Household;
using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>A brick oven. Its button shuts the door and lights the fire; dough comes out as a pizza in slices.</summary>
public static class PizzaOvens
{
    private static readonly Puff _breath = new("Dragon's breath", new(PizzaOvenFire1, PizzaOvenFire3) { Size = 0.3f, Speed = 2 });

    private static readonly Asset<GameObject> _log = Fireplaces.Log.Template("Oven log");

    private const float DOOR_SHUTS_IN = 0.25f; // seconds
    private const float BAKES_FOR = 4; // seconds
    private const float FLICKERS_EVERY = 0.12f; // seconds

    /// <returns>Its inside.</returns>
    public static Holder AddPizzaOven(this Stage room, float x, float y)
    {
        Piece oven = room.Stand("Pizza oven", x, y, shadow: 184).Layers(PizzaOvenBack);
        Piece fire = oven.Thing("Fire").Glowing().Layers(PizzaOvenGlow);
        Piece flames = fire.Put(PizzaOvenFire1, -58, -166);
        Holder inside = new Holder(oven.Thing("Inside", 6, -146), Board.Box(0, -40, 190, 130))
            .Taking(SocketTagValues.KITCHEN_OVEN, SocketTagValues.CONSUME_FOOD).Swapping().WithoutPreview()
            .ByTheFoot();
        oven.Layers(PizzaOvenFront).Answers(Sounds.Tap.Wood);

        ApplianceDoor door = ApplianceDoor.On(oven, inside, isOpen: true, PizzaOvenDoor1, PizzaOvenDoor2, PizzaOvenDoor3);
        door.Leaf.When(door.Handle.pointerTap).Does(door.Swing.ExecuteRevert);

        foreach (int side in new int[] { -1, 1 }) oven.Shelf(side * 146 - 36, side * 146 + 36, -154); // its ledge, but for before its mouth

        Clickable start = oven.AddStartButton(door);
        Piece notYet = oven.Put(LampReadyOff, 122, -88);
        Piece ready = oven.Put(LampReadyOn, 122, -88).Glowing();

        Oven baking = oven.Add<Oven>();
        baking.ovenSocket = inside.Socket;
        baking.toggleButton = start;
        baking.doorAnimator = door.Swing;
        baking.workingSound = Sounds.House.Fire;
        baking.finnishedSound = Sounds.Kitchen.Ding;
        baking.drasticFinnishedSound = Sounds.Appliance.Burnt;

        // Behind the shut door nobody would see the fire.
        Piece logs = oven.Thing("Burning logs").Glowing();
        Piece below = logs.Put(PizzaOvenFire1, 0, -36).Scaled(1.4f);
        Switch burning = oven.Switch().Shows(fire).Shows(logs).Streams(Puff.Steam, 61, -410)
            .Flickers(flames, FLICKERS_EVERY, PizzaOvenFire1, PizzaOvenFire2, PizzaOvenFire3)
            .Flickers(below, FLICKERS_EVERY, PizzaOvenFire2, PizzaOvenFire3, PizzaOvenFire1);
        Switch done = oven.Switch().Hides(notYet).Shows(ready);
        ActionConditions stillBurning = burning.State.GameObject.AddComponent<ActionConditions>();
        stillBurning.AddCase(Switch.IsOn.Yes).executeEvents!.Wire(done.State.Execute);
        oven.When(baking.BeginCook).TurnsOn(burning).After(BAKES_FOR).Does(stillBurning.Execute);
        oven.When(baking.EndCook).TurnsOff(burning).TurnsOff(done);
        baking.BakesPizzas();
        oven.AddStoker();
        return inside;
    }

    /// <summary>Somebody has to light the fire, and lives among the logs.</summary>
    private static void AddStoker(this Piece oven)
    {
        Piece logs = oven.Thing("Logs", 0, -60).TouchArea(0, 0, 132, 92);
        Piece dragon = logs.Put(Icons.DragonFace, 0, 42).High(78);
        logs.Dispenses(_log).Flashes(dragon, seconds: 1.6f).Hops(dragon, height: 10).Sounds(Sounds.Fair.Dragon).Puffs(_breath, 0, 10);
    }

    /// <summary>Adds a button that shuts the door first, and gives what the oven answers.</summary>
    private static Clickable AddStartButton(this Piece oven, ApplianceDoor door)
    {
        Clickable start = oven.Thing("Start").TouchArea(0, 0, 10, 10).Clickable;
        start.clickableCollider.IsEnabled = false; // no finger's

        ActionConditions shutting = door.Leaf.Add<ActionConditions>();
        shutting.AddCase(When.Member((ActionGameObjectAnimator it) => it.isOn).OfSource.Yes).executeEvents!.Wire(door.Swing.Revert);
        oven.Button(ButtonRed, ButtonRedPressed, -122, -88).Sounds(Sounds.Switch.Button).Does(shutting.Execute)
            .After(DOOR_SHUTS_IN).Does(start.SimulateTap);
        return start;
    }
}
