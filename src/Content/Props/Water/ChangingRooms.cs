using Content.Household;
using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>What stands in the changing rooms of a swimming pool: cabins, lockers, showers and benches.</summary>
public static class ChangingRooms
{
    private const float PEEKING_DELAY = 0.7f; // seconds after the door was shut

    /// <summary>
    /// Adds a cabin with a door that hides all of a person but their head and feet. If the door is shut while nobody is inside, an animal
    /// peeks over it.
    /// </summary>
    /// <param name="shut">The door while it is shut.</param>
    /// <param name="open">The door while it is open.</param>
    /// <param name="peeker">The animal.</param>
    /// <returns>The place where a person stands, and the hook for clothes.</returns>
    public static (Holder Place, Holder Hook) AddCabin(
        this Stage room, float x, float y, Picture shut, Picture open, Picture peeker)
    {
        Piece cabin = room.AddFurniture("Cabin", x, y, shadowRadius: 86).Layers(CabinBack);
        Holder hook = cabin.AddHook(-30, -222);
        cabin.AddShelf(left: -58, right: 58, y: -84);
        Piece animal = cabin.Put(peeker, 22, -160).ScaledToHeight(70);
        cabin.Layers(CabinFront);

        // People stand in front of the whole row of cabins. Otherwise, a post or the next cabin would hide a part of their hair or hat.
        Piece doorway = room.AddGroup("Cabin's doorway", x, y).DrawnAsIfAtY(y + 1); // a pixel nearer than the cabins
        Holder place = doorway.AddFoothold(0, -8);
        Piece door = doorway.AddGroup("Door");
        Piece shutDoor = door.Put(shut);
        Piece openDoor = door.Put(open);

        // The switch of a door is mostly on while the door is open, but this one is on while it is shut. So the two parts and the sounds
        // change places.
        Switch closed = door.AddSwitch().FlippedBy(shutDoor, openDoor).Opens(openDoor, shutDoor, DoorSounds.Cupboard.Reversed);

        ActionConditions peeking = door.LetsPeekOver(animal, place);
        closed.TurnedOn.After(PEEKING_DELAY).Does(peeking.Execute);
        return (place, hook);
    }

    /// <summary>Lets an animal look over a cabin's door, if nobody is inside.</summary>
    /// <returns>The component that does so each time that it is executed.</returns>
    private static ActionConditions LetsPeekOver(this Piece door, Piece animal, Holder place)
    {
        ActionConditions peeking = place.Add<ActionConditions>();
        ActionConditions.Module nobodyInside = peeking.AddCase(When.SocketCount.OfSource.Is(0)); // the source is the place itself
        door.When(nobodyInside.executeEvents!).Peeks(animal, 0, -70);
        return peeking;
    }

    /// <summary>Adds a shower that runs for a while when its button is pressed, or when its head is touched.</summary>
    /// <returns>The place under the shower.</returns>
    public static Holder AddButtonShower(this Stage room, float x, float y)
    {
        Piece shower = room.AddFurniture("Pool shower", x, y, shadowRadius: 80).Layers(Shower);
        Moment buttonPressed = shower.AddButton(ShowerButton, ShowerButtonPressed, 0, -190);
        Moment headTouched = shower.TouchArea(10, -290, width: 110, height: 90).Pressed();
        Holder place = shower.AddFoothold(26, -8).ReceivesWithSound(Sounds.Water.Splash);
        Piece water = shower.AddGroup("Water", 34, -282).Scaled(1, 0.88f).IgnoredByFingers(); // reaches down to the tray
        Switch running = shower.AddSwitch().Shows(water).Rains(water, pictureCount: 3).Loops(Sounds.Water.Shower, volume: 0.6f);
        running.TurnsOffAfter(seconds: 6);
        buttonPressed.TurnsOn(running);
        headTouched.TurnsOn(running); // somebody who stands there may hide the button
        return place;
    }

    /// <summary>Adds a bench for two people and for things.</summary>
    /// <returns>Its top, for things.</returns>
    public static Surface AddPoolBench(this Stage room, float x, float y)
    {
        Piece bench = room.AddFurniture("Pool bench", x, y, shadowRadius: 136).Layers(Bench).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = bench.AddShelf(left: -138, right: 138, y: -78);
        bench.AddSeat(-70, -78, width: 142);
        bench.AddSeat(70, -78, width: 142);
        return top;
    }

    /// <summary>Adds a low basket for swimming rings and other things that float. A child can hide in it.</summary>
    /// <returns>Its inside.</returns>
    public static Holder AddFloatBasket(this Stage room, float x, float y)
    {
        Piece basket = room.AddFurniture("Basket of floats", x, y, shadowRadius: 104).Layers(FloatBasketBack);
        Holder inside = basket.AddContainer(0, -14, width: 180);
        basket.AddHidingPlace(0, -40).ForChildren();
        basket.Layers(FloatBasketFront).TouchArea(0, -28, width: 200, height: 56).WobblesWhenPressed(Sounds.Tap.Rattle);
        return inside;
    }
}
