using Content.Cooking;
using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>
/// Stalls for horses, each with a door and a rack of hay. The horse in the stall with a carrot on its sign wishes for a carrot whenever a
/// finger holds one.
/// </summary>
public static class HorseStalls
{
    public static readonly Asset<GameObject> Hay = Toy.FoodTemplate("Castle hay", Pictures.Farm.HayBunch, height: 60);

    // The name by which the wish is found at each visit. Saved places contain it, so it can't be changed.
    private const string WISH = "Wish for a carrot";

    // Shows the wish while a finger holds a carrot. The component that notices this is added to the object of the switch for the wish. It
    // knows a carrot only by the layer that NewCarrot sets. Nothing else reads this field: the game finds it by its type, and runs it at
    // each visit of a place with such a stall.
    private static readonly Fitting _wishing = Fitting.AtEachVisit<CorvelleThreeCustomInputEvents>(WISH, (noticing, props) =>
    {
        ActionGameObjectActivator wish = props.Find<ActionGameObjectActivator>(WISH);
        noticing.OnPointerGot_WantedObject.Wire(wish.Execute);
        noticing.OnPointerReleased_WantedObject.Wire(wish.Revert);
    });

    /// <summary>Makes a carrot that the horse wishes for when a finger picks it up.</summary>
    public static Toy NewCarrot(float height)
    {
        Toy carrot = Foods.Carrot.New(height);
        carrot.GameObject.Layer = LayerTable.CHARACTER_INTERACTIVE; // only people and carrots are in this layer
        return carrot;
    }

    /// <summary>Adds a stall. The position is the middle of its foot.</summary>
    /// <returns>The place of the horse.</returns>
    public static Holder AddHorseStall(this Stage room, string name, float x, float y, Picture sign) =>
        room.AddStall(name, x, y, sign).HorsePlace;

    /// <summary>Adds a stall with a carrot on its sign.</summary>
    /// <returns>The place of the horse.</returns>
    public static Holder AddCarrotStall(this Stage room, string name, float x, float y)
    {
        (Piece stall, Holder place) = room.AddStall(name, x, y, StallSignCarrot);

        // The bubble is seen only if two things are true: there is a horse in the stall, and a finger holds a carrot.
        Piece shownWithHorse = stall.AddGroup("Wishes", 106, -250);
        place.TurnsOnWhileFull(stall.AddSwitch().Shows(shownWithHorse));
        Piece bubble = shownWithHorse.AddGroup("Bubble").Layers(WishCarrot).Scaled(0.84f);
        Switch wish = stall.AddSwitch().Shows(bubble);
        wish.TurnedOn.Wobbles(bubble).Sounds(Sounds.Animal.Horse, volume: 0.5f);
        FindableObjects.MakeFindable(wish.State, WISH);
        return place;
    }

    /// <summary>Adds a place for one horse. The position is where its hoofs are.</summary>
    internal static Holder AddHorsePlace(this Piece furniture, float x, float y) =>
        new Holder(furniture.AddGroup("Horse's place", x, y), Board.Box(0, -120, width: 250, height: 280), CastleHorses.Standing)
            .HoldsByTheFoot().ReceivesWithSound(Sounds.Handling.Snap);

    private static (Piece Stall, Holder HorsePlace) AddStall(this Stage room, string name, float x, float y, Picture sign)
    {
        Piece stall = room.AddFurniture(name, x, y, shadowRadius: 160).Layers(StallBack);
        stall.AddGroup("Sign", 0, -296).Layers(sign).Pressed().Spins().Sounds(Sounds.Tap.Wood);
        stall.AddGroup("Hay rack", 100, -185).TouchArea(0, 0, width: 76, height: 100).Dispenses(Hay).Sounds(Sounds.Tap.Rustle);
        Holder place = stall.AddHorsePlace(-24, -12);
        stall.AddGroup("Stall door").AddDoor(StallDoorClosed, StallDoorOpen, sounds: new(Sounds.Door.Gate));
        stall.Put(StallFront).IgnoredByFingers();
        return (stall, place);
    }
}
