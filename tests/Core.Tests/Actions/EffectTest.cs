using Framework.Actions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>A test of actions, with light, a few frames and a clip that outlast a load.</summary>
public abstract class EffectTest() : EnvironmentTest([.. Sprites, OneSecondSound])
{
    /// <summary>Each 4 wide and 2 high.</summary>
    protected static readonly Asset<Sprite>[] Sprites =
        [.. Enumerable.Range(0, 5).Select(i => new Asset<Sprite>($"Frame{i}", NewFrame))];

    /// <summary>One second long.</summary>
    protected static readonly Asset<AudioClip> OneSecondSound = new("Ding", () => Silence.Clip("Ding"));

    /// <summary>What the watched modules have told, in order.</summary>
    protected List<string> RaisedEvents { get; } = [];

    protected static ActionBasicProperty LinearTiming(float seconds, float delay = 0) =>
        new(seconds, delay, delay) { inEase = EaseType.Linear, outEase = EaseType.Linear };

    /// <summary>An action on an object of its own, started.</summary>
    protected T BuildProp<T>(Action<T>? setUp = null) where T : Component => Build(() =>
    {
        T action = AddObject("Prop", 0, 0).AddComponent<T>();
        setUp?.Invoke(action);
        return action;
    });

    protected void RecordEvents(ActionModule module)
    {
        module.OnExecuteStart += () => RaisedEvents.Add("execute");
        module.OnExecuteEnd += () => RaisedEvents.Add("executed");
        module.OnRevertStart += () => RaisedEvents.Add("revert");
        module.OnRevertEnd += () => RaisedEvents.Add("reverted");
        module.OnHalted += () => RaisedEvents.Add("halted");
    }

    private static Sprite NewFrame()
    {
        var texture = new Texture2D(4, 2);
        texture.Apply(keepReadable: false); // a readable one would come back from a save as a copy
        return Sprite.Create(texture, pixelsPerUnit: 1);
    }
}
