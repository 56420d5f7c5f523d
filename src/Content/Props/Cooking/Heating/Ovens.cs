using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>
/// The oven of a stove. While its door is shut, it bakes the food in it, and a lamp shows when the food is done.
/// </summary>
public static class Ovens
{
    /// <param name="front">The picture of the stove's front. Through a hole in it one sees the inside of the oven.</param>
    /// <returns>The inside of the oven.</returns>
    public static Holder AddOven(this Piece stove, Picture front, bool isOpen = false)
    {
        // The parts are drawn in this order: whatever is added later is in front.
        Piece box = stove.AddGroup("Oven").Layers(OvenBack);
        Piece glow = box.Put(OvenGlow).Glowing();
        Holder inside = box.AddContainer(0, -54, width: 180, reachAbove: 60).TakesOnly(SocketTagValues.SHELF, SocketTagValues.KITCHEN_OVEN)
            .Capacity(1).DropsOldestWhenFull();
        box.Layers(front);
        ApplianceDoor door = ApplianceDoor.On(box, inside, isOpen, OvenDoor1, OvenDoor2, OvenDoor3);
        Piece notYet = box.Put(LampReadyOff, 0, -127);
        Piece ready = box.Put(LampReadyOn, 0, -127).Glowing();

        Oven oven = box.AddBaking(inside, door, Sounds.Appliance.Oven);
        oven.BakesPizzas();

        Switch baking = box.AddSwitch().Shows(glow);
        Switch done = box.AddSwitch().Hides(notYet).Shows(ready);
        box.When(oven.BeginCook).TurnsOn(baking);
        box.When(oven.NormalCookEnded).TurnsOn(done);
        box.When(oven.EndCook).TurnsOff(baking).TurnsOff(done); // when the door opens
        return inside;
    }

    /// <summary>
    /// Adds the component that bakes food behind a shut door. It rings when the food is done, and buzzes when the food burns.
    /// </summary>
    /// <param name="button">Starts and stops the baking. Without a button, it starts when the door is shut.</param>
    internal static Oven AddBaking(this Piece box, Holder inside, ApplianceDoor door, SoundAsset workingSound, Clickable? button = null)
    {
        Oven oven = box.Add<Oven>();
        oven.ovenSocket = inside.Socket;
        oven.doorAnimator = door.Swing;
        oven.toggleButton = button;
        if (button is null) oven.doorClickable = door.Handle;
        oven.workingSound = workingSound;
        oven.finnishedSound = Sounds.Kitchen.Ding;
        oven.drasticFinnishedSound = Sounds.Appliance.Burnt;
        return oven;
    }
}
