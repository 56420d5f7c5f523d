using Framework.Actions;

namespace Core.Tests;

/// <summary>Builds the simplest vehicles that the toy phone can call, and the phone.</summary>
public static class PhoneVehicle
{
    public static T Build<T>(ShareableVehicleTaskTag tag) where T : ShareableVehicleTaskBase
    {
        var vehicle = new GameObject(tag.Name);
        ShareableTask shareable = vehicle.AddComponent<ShareableTask>();
        shareable.ShareOptions = ShareableFlags.PhoneCalledShareable;
        shareable.shareableTag = tag;
        T task = vehicle.AddComponent<T>();
        task.body = Part("Body");
        task.frontWheel = Part("Front wheel");
        task.rearWheel = Part("Rear wheel");
        return task;

        GameObject Part(string name) => new(name, vehicle.Transform);
    }

    /// <summary>Adds a door, whose animation opens it.</summary>
    public static ActionSpriteAnimator AddDoor(Component on, Sprite shut, Sprite open)
    {
        SpriteRenderer door = new GameObject("Door", on.Transform).AddComponent<SpriteRenderer>();
        door.Sprite = shut;
        ActionSpriteAnimator swing = door.GameObject.AddComponent<ActionSpriteAnimator>();
        swing.sprites = [shut, open];
        return swing;
    }

    public static Socket AddSeat(Component on, float x) =>
        Things.AddSocket(x, 1.5f, SocketTagValues.AREA_CHARACTER_SITTING, on, name: "Seat");

    /// <summary>Creates the manager of a phone with one task, which calls the vehicle.</summary>
    public static PhoneSystemManager CreatePhone(string name, Asset<GameObject> vehicle)
    {
        var task = new PhoneTaskInfo
        {
            taskId = name,
            template = vehicle,
            icon = MenuScene.CreateSprite(name),
            screenType = ScreenType.Mixed,
        };
        return new PhoneSystemManager { data = new PhoneSystemManagerData { tasks = [task] } };
    }
}
