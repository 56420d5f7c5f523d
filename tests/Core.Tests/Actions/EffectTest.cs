using Framework.Actions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// A test of actions: components that change pictures, sounds or movements when <c>Execute</c> is called, and change them back at
/// <c>Revert</c>. It has light and weather, and pictures and a sound that things still have after a load.
/// </summary>
public abstract class EffectTest() : EnvironmentTest([.. Sprites, OneSecondSound])
{
    /// <summary>Five different pictures, each 4 units wide and 2 high.</summary>
    protected static readonly Asset<Sprite>[] Sprites =
        [.. Enumerable.Range(0, 5).Select(i => new Asset<Sprite>($"Frame{i}", NewSprite))];

    protected static readonly Asset<AudioClip> OneSecondSound = new("Ding", () => Silence.Clip("Ding"));

    /// <summary>The recorded events. Each change gives two: "execute" and "executed", or "revert" and "reverted".</summary>
    protected List<string> RaisedEvents { get; } = [];

    /// <summary>The timing of a change that goes evenly from start to end.</summary>
    /// <param name="delay">The seconds before the change, in both directions.</param>
    protected static ActionBasicProperty LinearTiming(float seconds, float delay = 0) =>
        new(seconds, delay, delay) { inEase = EaseType.Linear, outEase = EaseType.Linear };

    /// <summary>Builds an object named "Prop" with a component on it, mostly an action, and lets it start.</summary>
    protected T BuildProp<T>(Action<T>? setUp = null) where T : Component => Build(() =>
    {
        T action = AddObject("Prop", 0, 0).AddComponent<T>();
        setUp?.Invoke(action);
        return action;
    });

    /// <summary>Adds the events of an action's module to <see cref="RaisedEvents"/> from now on.</summary>
    protected void RecordEvents(ActionModule module)
    {
        module.OnExecuteStart += () => RaisedEvents.Add("execute");
        module.OnExecuteEnd += () => RaisedEvents.Add("executed");
        module.OnRevertStart += () => RaisedEvents.Add("revert");
        module.OnRevertEnd += () => RaisedEvents.Add("reverted");
        module.OnHalted += () => RaisedEvents.Add("halted");
    }

    private static Sprite NewSprite()
    {
        var texture = new Texture2D(4, 2);
        texture.Apply(keepReadable: false); // a readable texture would be saved with the room, and come back as a copy
        return Sprite.Create(texture, pixelsPerUnit: 1);
    }
}
