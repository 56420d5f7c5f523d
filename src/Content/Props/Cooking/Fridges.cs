using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A fridge that sneezes when its freezer is opened.</summary>
public static class Fridges
{
    /// <param name="freezer">Fills the upper part, for instance with a <see cref="ColdShelf"/>.</param>
    /// <param name="cooler">Fills the lower part in the same way.</param>
    /// <returns>The top of the fridge.</returns>
    public static Surface AddFridge(this Stage room, float x, float y, Action<Piece> freezer, Action<Piece> cooler)
    {
        Piece fridge = room.Stand("Fridge", x, y, shadow: 108).Layers(Fridge);
        fridge.Thing("Freezer")
            .Door(FridgeUpperClosed, FridgeUpperOpen, inside => freezer(inside.Glowing(0.7f)), sounds: DoorSounds.Fridge)
            .TurnedOn.Puffs(Puff.Dust, 0, -340).After(0.4f).Sounds(Sounds.Body.Sneeze);

        Switch open = fridge.Thing("Cooler").Door(FridgeLowerClosed, FridgeLowerOpen, sounds: DoorSounds.Fridge, inside: inside =>
        {
            inside.Light(0, -190, size: 0.6f);
            cooler(inside.Glowing(0.7f));
            inside.HidingPlace(0, -44, bottom: -23).ForChildren();
            inside.Put(FridgeCrisper);
        });
        open.Loops(Sounds.Kitchen.FridgeHum, volume: 0.4f);
        return fridge.Shelf(left: -80, right: 80, y: -414);
    }

    /// <summary>Adds a shelf inside a fridge.</summary>
    public static Holder ColdShelf(this Piece inside, float y) => inside.Container(0, y, width: 166, reach: 50);
}
