using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Hears every bite that somebody takes in the room.</summary>
public sealed class CorvelleThreeFoodEventDetection : Prop
{
    public FrameworkEvent OnFoodConsuming = new();

    private readonly List<FoodItem> foodItem = []; // that it listens to

    protected override void Start()
    {
        WhenLoaded(RoomManager_OnRoomLoaded);
        BeforeSave(RoomManager_OnRoomBeforeSave);
        WhenGone(RoomManager_OnRoomBeforeSave);
    }

    /// <summary>For food that is made after the room was loaded.</summary>
    public void ListenTo(GameObject made)
    {
        foreach (FoodItem food in made.GetComponentsBelow<FoodItem>(includeInactive: true)) ListenTo(food);
    }

    private void RoomManager_OnRoomLoaded()
    {
        foreach (Scene scene in Scenes.Loaded) scene.DoForeachOfType<FoodItem>(ListenTo, includeInactive: true);
    }

    private void RoomManager_OnRoomBeforeSave()
    {
        foreach (FoodItem food in foodItem) food.OrNone()?.OnConsuming -= FoodItem_OnConsuming;
        foodItem.Clear();
    }

    private void ListenTo(FoodItem food)
    {
        if (foodItem.Contains(food)) return;
        foodItem.Add(food);
        food.OnConsuming += FoodItem_OnConsuming;
    }

    private void FoodItem_OnConsuming() => OnFoodConsuming.Invoke();
}
