using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A fridge that sneezes when its freezer is opened.</summary>
public static class Fridges
{
    /// <summary>The name of every fridge, by which a room finds the fridge to change its look.</summary>
    public const string FRIDGE = "Fridge";

    // Positions are pixels from the middle of the fridge's foot. Negative y are above the foot.

    /// <param name="freezer">Fills the upper part, for instance with a <see cref="AddColdShelf"/>.</param>
    /// <param name="cooler">Fills the lower part in the same way.</param>
    /// <returns>The top of the fridge.</returns>
    public static Surface AddFridge(this Stage room, float x, float y, Action<Piece> freezer, Action<Piece> cooler)
    {
        Piece fridge = room.AddFurniture(FRIDGE, x, y, shadowRadius: 108).Layers(Fridge);
        Switch freezerOpen = fridge.AddGroup("Freezer").AddDoor(
            FridgeUpperClosed, FridgeUpperOpen, inside => freezer(inside.Glowing(amount: 0.7f)), sounds: DoorSounds.Fridge);
        freezerOpen.TurnedOn.Puffs(Puff.Dust, 0, -340).After(seconds: 0.4f).Sounds(Sounds.Body.Sneeze);

        Switch coolerOpen = fridge.AddGroup("Cooler").AddDoor(FridgeLowerClosed, FridgeLowerOpen, AddInside, sounds: DoorSounds.Fridge);
        coolerOpen.Loops(Sounds.Kitchen.FridgeHum, volume: 0.4f);
        return fridge.AddShelf(left: -80, right: 80, y: -414);

        void AddInside(Piece inside)
        {
            inside.AddLight(0, -190, size: 0.6f);
            cooler(inside.Glowing(amount: 0.7f));
            inside.AddHidingPlace(0, -44, bottom: -23).ForChildren();
            inside.Put(FridgeCrisper);
        }
    }

    /// <summary>Adds a shelf inside a fridge, as wide as the inside is.</summary>
    public static Holder AddColdShelf(this Piece inside, float y) => inside.AddContainer(0, y, width: 166, reachAbove: 50);
}
