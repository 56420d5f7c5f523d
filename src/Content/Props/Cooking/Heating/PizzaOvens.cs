using Content.Household;
using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>
/// A brick oven. Its button shuts the door and lights the fire, which makes a pizza of the dough inside, cut into slices.
/// </summary>
public static class PizzaOvens
{
    private const float DOOR_SECONDS = 0.25f; // from a press on the button until the door has surely shut
    private const float FIRE_FRAME_SECONDS = 0.12f;

    // Pixels from the foot of the oven. The button is on the left, and the lamp on the right.
    private const float CONTROL_X = 122;
    private const float CONTROL_Y = -88;
    private const float LEDGE_Y = -154;

    private static readonly Puff _breath = new("Dragon's breath", new(PizzaOvenFire1, PizzaOvenFire3) { Size = 0.3f, Speed = 2 });

    private static readonly Asset<GameObject> _log = Fireplaces.Log.Template("Oven log");

    /// <returns>The inside of the oven.</returns>
    public static Holder AddPizzaOven(this Stage room, float x, float y)
    {
        Piece oven = room.AddFurniture("Pizza oven", x, y, shadowRadius: 184).Layers(PizzaOvenBack);
        Piece fire = oven.AddGroup("Fire").Glowing().Layers(PizzaOvenGlow);
        Piece flames = fire.Put(PizzaOvenFire1, -58, -166);
        Holder inside = new Holder(oven.AddGroup("Inside", 6, -146), Board.Box(0, -40, width: 190, height: 130))
            .TakesOnly(SocketTagValues.KITCHEN_OVEN, SocketTagValues.CONSUME_FOOD).DropsOldestWhenFull().WithoutPreview()
            .HoldsByTheFoot();
        oven.Layers(PizzaOvenFront).WobblesWhenPressed(Sounds.Tap.Wood);

        ApplianceDoor door = ApplianceDoor.On(oven, inside, isOpen: true, PizzaOvenDoor1, PizzaOvenDoor2, PizzaOvenDoor3);
        door.SwingsAtTap();

        // Things can stand on the ledge, but not in front of the door.
        oven.AddShelf(left: -182, right: -110, LEDGE_Y);
        oven.AddShelf(left: 110, right: 182, LEDGE_Y);

        Clickable start = oven.AddStartButton(door);
        Piece notYet = oven.Put(LampReadyOff, CONTROL_X, CONTROL_Y);
        Piece ready = oven.Put(LampReadyOn, CONTROL_X, CONTROL_Y).Glowing();
        Oven baking = oven.AddBaking(inside, door, Sounds.House.Fire, start);

        // The shut door hides the fire in the oven, so the logs below burn, too.
        Piece burningLogs = oven.AddGroup("Burning logs").Glowing();
        Piece flamesBelow = burningLogs.Put(PizzaOvenFire1, 0, -36).Scaled(1.4f);
        Switch burning = oven.AddSwitch().Shows(fire).Shows(burningLogs).Streams(Puff.Steam, 61, -410)
            .Animates(flames, FIRE_FRAME_SECONDS, PizzaOvenFire1, PizzaOvenFire2, PizzaOvenFire3)
            .Animates(flamesBelow, FIRE_FRAME_SECONDS, PizzaOvenFire2, PizzaOvenFire3, PizzaOvenFire1);
        Switch done = oven.AddSwitch().Hides(notYet).Shows(ready);
        oven.BurnsWhileBaking(baking, burning, done);
        baking.BakesPizzas();
        oven.AddLogs();
        return inside;
    }

    /// <summary>
    /// Turns the fire on while the oven bakes, and the lamp once a pizza would be done, whatever is in the oven.
    /// </summary>
    /// <param name="burning">Is on while the fire burns.</param>
    /// <param name="done">Is on while the lamp is lit.</param>
    private static void BurnsWhileBaking(this Piece oven, Oven baking, Switch burning, Switch done)
    {
        ActionConditions lightLampIfBurning = burning.AddConditions().If(Switch.IsOn.Yes, done.State.Execute);
        oven.When(baking.BeginCook).TurnsOn(burning)
            .After(PizzaMaker.BAKING_SECONDS).Does(lightLampIfBurning.Execute); // the child may have stopped the oven meanwhile
        oven.When(baking.EndCook).TurnsOff(burning).TurnsOff(done);
    }

    /// <summary>Adds the logs below the oven, which can be taken, and a dragon who lives among them.</summary>
    private static void AddLogs(this Piece oven)
    {
        Piece logs = oven.AddGroup("Logs", 0, -60).TouchArea(0, 0, width: 132, height: 92);
        Piece dragon = logs.Put(Icons.DragonFace, 0, 42).ScaledToHeight(78);
        logs.Dispenses(_log).ShowsBriefly(dragon, seconds: 1.6f).Hops(dragon, height: 10).Sounds(Sounds.Fair.Dragon).Puffs(_breath, 0, 10);
    }

    /// <summary>Adds a button that shuts the door first, and then starts or stops the oven.</summary>
    /// <remarks>
    /// The oven answers its button at once, and doesn't begin while its door is open. So it gets a hidden button that no finger can touch,
    /// and the visible one taps that as soon as the door is shut.
    /// </remarks>
    /// <returns>The hidden button.</returns>
    private static Clickable AddStartButton(this Piece oven, ApplianceDoor door)
    {
        Clickable hidden = oven.AddGroup("Start").TouchArea(0, 0, width: 10, height: 10).Clickable;
        hidden.clickableCollider.IsEnabled = false;
        Action shutDoor = door.AddShutting();
        oven.AddButton(ButtonRed, ButtonRedPressed, -CONTROL_X, CONTROL_Y).Sounds(Sounds.Switch.Button).Does(shutDoor)
            .After(DOOR_SECONDS).Does(hidden.SimulateTap);
        return hidden;
    }
}
