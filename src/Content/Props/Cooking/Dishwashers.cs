using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>A dishwasher in a row of kitchen units. It washes once its door is shut, and opens by itself after the wash.</summary>
public static class Dishwashers
{
    private const float WASHING_SECONDS = 5;

    /// <returns>The rack.</returns>
    public static Holder AddDishwasher(this Piece units, float x)
    {
        Piece washer = units.AddGroup("Dishwasher", x).Layers(DishwasherBack, DishwasherRackBack);
        Holder rack = washer.AddContainer(0, -30, width: 128).TakesOnly(SocketTagValues.SHELF, Crockery.DishRack)
            .Snapping(x: Snap.None, y: Snap.BaseToSocket).Capacity(6).WithoutPreview();
        Piece spray = washer.Layers(DishwasherRackFront).Put(DishwasherSpray1, 0, -116);
        washer.Put(DishwasherFront);
        ApplianceDoor door =
            ApplianceDoor.On(washer, rack, isOpen: true, DishwasherDoor1, DishwasherDoor2, DishwasherDoor3);
        door.SwingsAtTap();

        Dishwasher dishes = washer.Add<Dishwasher>();
        dishes.socket = rack.Socket;
        dishes.plateKeyTag = Crockery.Plates.Value;

        Switch washing = washer.AddSwitch().Shows(spray).Animates(spray, secondsEach: 0.1f, DishwasherSpray1, DishwasherSpray2)
            .Loops(Sounds.Appliance.Dishwasher).Streams(Puff.Bubbles, 0, -140, perSecond: 2);
        door.Opened.TurnsOff(washing);

        // CleanPlates clears away leftovers and empties cups. Washes takes the dirt off the dishes themselves.
        Moment washed = door.Shut.TurnsOn(washing).After(WASHING_SECONDS, unless: door.Opened);
        washed.Does(dishes.CleanPlates, door.Swing.Execute).Washes(rack).Sounds(Sounds.Kitchen.Ding).Puffs(Puff.Steam, 0, -120);
        return rack;
    }
}
