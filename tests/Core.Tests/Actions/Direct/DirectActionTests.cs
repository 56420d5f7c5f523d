/*
 * Checks actions by calling Execute, Revert or Toggle and looking at the result, mostly without
 * letting time pass. BuildProp makes an object with the action on it, and its callback sets the
 * fields before the action starts, so that a test can also check what happens on starting. Events
 * are collected in RaisedEvents, whose order matters. Only the particle test waits, because its
 * action has a delay.
 */
using Framework.Actions;
using Push = Framework.Actions.ActionPhysics2D.Type;
using static Framework.Actions.ActionMath;

namespace Core.Tests;

/// <summary>Actions whose effect is there at once: they swap pictures or objects, calculate, push things or start particles.</summary>
public class DirectActionTests : EffectTest
{
    [Fact]
    public void A_sprite_swap_tells_in_order_and_follows_a_new_target()
    {
        ActionSpriteSwap curtain = BuildProp<ActionSpriteSwap>(it =>
        {
            it.GameObject.AddComponent<SpriteRenderer>();
            it.original = Sprites[0];
            it.swap = Sprites[1];
            it.isOn = true;
        });
        SpriteRenderer own = curtain.GetRequiredComponent<SpriteRenderer>();
        // Nothing has called Execute yet: the swap picture is there because the action started
        // with isOn set.
        Assert.Same(Sprites[1].Value, own.Sprite);

        curtain.ToggleStart += () => RaisedEvents.Add("toggle");
        curtain.RevertEnd += () => RaisedEvents.Add("reverted");
        curtain.ToggleEnd += () => RaisedEvents.Add("toggled");
        curtain.Toggle();
        // The action was on, so Toggle reverts it, and the revert ends before the toggle does.
        Assert.Equal(["toggle", "reverted", "toggled"], RaisedEvents);

        SpriteRenderer other = BuildProp<SpriteRenderer>();
        curtain.SetTarget(other.Transform);
        curtain.Execute();
        // The first renderer keeps the original picture from the toggle, and only the new target
        // gets the other one.
        Assert.Equal((Sprites[0].Value, Sprites[1].Value), (own.Sprite, other.Sprite));
    }

    [Fact]
    public void A_swap_fits_the_colliders_to_the_new_picture()
    {
        ActionSpriteSwap swap = Build(() =>
        {
            Draggable toy = Things.AddToy(3, 1, on: Things.AddFloor());
            ActionSpriteSwap action = toy.GameObject.AddComponent<ActionSpriteSwap>();
            // The picture is on a child, but the collider checked below is on the toy itself, next
            // to the action.
            action.target = toy.Transform.GetChild(0).GameObject.AddComponent<SpriteRenderer>().Transform;
            action.swap = Sprites[0];
            action.updateColliders = true;
            action.updateOnStart = false;
            return action;
        });
        swap.Execute();
        Assert.InRange(swap.GetRequiredComponent<BoxCollider2D>().Size.X, 3.9f, 4.5f); // the new picture is 4 units wide
    }

    [Fact]
    public void An_activator_brings_back_its_own_object()
    {
        // Without a target, the action hides the object it is on, so Revert has to work from an
        // inactive object. Toggle goes by whether the object is active: it hides it again, while
        // isOn stays false.
        ActionGameObjectActivator hider = BuildProp<ActionGameObjectActivator>();

        hider.Execute();
        Assert.False(hider.GameObject.IsActiveSelf);
        hider.Revert();
        Assert.True(hider.GameObject.IsActiveSelf);
        hider.Toggle();
        Assert.Equal((false, false), (hider.GameObject.IsActiveSelf, hider.isOn));
    }

    [Fact]
    public void An_object_swap_applies_its_state_and_toggles()
    {
        ActionGameObjectSwap fridge = BuildProp<ActionGameObjectSwap>(it =>
        {
            it.isOn = true;
            it.updateOnStart = true;
            it.actionModule = new() { targetGameObject = new("Closed"), swapTargetGameObject = new("Open") };
        });
        GameObject closed = fridge.actionModule.targetGameObject!;
        GameObject open = fridge.actionModule.swapTargetGameObject!;
        Assert.Equal((false, true), (closed.IsActiveSelf, open.IsActiveSelf));

        fridge.Toggle();
        // The objects have changed places, yet isOn is still true, so it doesn't tell which of
        // them is shown.
        Assert.Equal((true, false, true), (closed.IsActiveSelf, open.IsActiveSelf, fridge.isOn));
    }

    /// <summary>
    /// The remainder takes the sign of the first number, so -7 mod 3 is -1, and dividing by zero
    /// gives 0. Rounding comes after the operation: 2 + 0.1 = 2.1 goes up to 3, and -2 - 0.1 = -2.1
    /// goes down to -3.
    /// </summary>
    [Theory]
    [InlineData(MathOperation.Mod, ResultRounding.None, -7, 3, -1)]
    [InlineData(MathOperation.Divide, ResultRounding.None, 7, 0, 0)]
    [InlineData(MathOperation.Add, ResultRounding.Ceil, 2, 0.1f, 3)]
    [InlineData(MathOperation.Substract, ResultRounding.Floor, -2, 0.1f, -3)]
    public void A_sum_is_rounded_as_asked_and_an_unknown_operation_leaves_its_result(
        MathOperation operation, ResultRounding rounding, float a, float b, float expected)
    {
        ActionMath math = BuildProp<ActionMath>(it =>
        {
            it.operation = operation;
            it.rounding = rounding;
        });
        math.SetFirstValue(a);
        math.SetSecondValue(b);
        math.Execute();
        math.SetOperationIndex(9); // does not exist
        math.Execute();
        Assert.Equal(expected, math.GetLastResult());
        AssertWarned("Operation 9 not defined!");
    }

    [Fact]
    public void Random_numbers_repeat_only_after_all_have_come()
    {
        ActionMath dice = BuildProp<ActionMath>(it => it.checkWhenGeneratingRandom = true);
        // Three draws must bring 1, 2 and 3 in any order, so both bounds are included. The second
        // round shows that the drawing begins afresh once all have come.
        for (int round = 0; round < 2; round++)
            Assert.Equal([1, 2, 3], Enumerable.Range(0, 3).Select(_ => dice.GetRandom(1, 3)).Order());
    }

    [Fact]
    public void Throws_the_body_below_it()
    {
        ActionPhysics2D spring = BuildProp<ActionPhysics2D>(it =>
        {
            new GameObject("Ball", it.Transform).AddComponent<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
            // The modules run in this order: the first sets (2, 0) or (-2, 0), and the second adds
            // (0, 5). The other way round, the 5 would be lost. The disabled one comes last, where
            // it would overwrite the sum if it ran.
            it.modules = // each push draws its velocity from value1 to value2
            [
                new() { type = Push.SetVelocity, value1 = new(2, 0), value2 = new(2, 0), randomXDirection = true },
                new() { type = Push.AddVelocity, value1 = new(0, 5), value2 = new(0, 5) },
                new() { type = Push.SetVelocity, enabled = false },
            ];
        });
        spring.Execute();
        Rigidbody2D ball = Find<Rigidbody2D>("Ball");
        Assert.Equal((new Vector2(2, 5), BodyType2D.Dynamic), (Vector2.Abs(ball.Velocity), ball.BodyType));

        // Removes only the body and leaves its object. The next push then reports one error and
        // switches the action off.
        Object.DestroyNow(ball);
        spring.Execute();
        Assert.Equal(1, ExpectError("No Rigidbody2D found on Prop"));
        Assert.False(spring.IsEnabled);
    }

    /// <summary>
    /// After 0.7 seconds the action has already told its end, as its duration is 0.5, but the delay
    /// of 1 second still holds the particles back. At 1.2 seconds they flow, loop or not.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Particles_start_after_their_delay_and_only_a_loop_is_on(bool loops)
    {
        ActionParticleSystemControl sparks = BuildProp<ActionParticleSystemControl>(it =>
        {
            it.GameObject.AddComponent<ParticleSystem>().Main.Loops = loops;
            it.property = new(duration: 0.5f, inDelay: 1, outDelay: 0);
            RecordEvents(it.control);
        });
        ParticleSystem system = sparks.GetRequiredComponent<ParticleSystem>();
        WaitSeconds(1);
        // Drops whatever was recorded on starting, so that only the events of Execute are
        // compared.
        RaisedEvents.Clear();

        sparks.Execute();
        WaitSeconds(0.7f);
        Assert.Equal(["execute", "executed"], RaisedEvents);
        Assert.Equal((false, loops), (system.IsEmitting, sparks.isOn));
        WaitSeconds(0.5f);
        Assert.True(system.IsEmitting);
        sparks.Revert();
        Tick();
        Assert.False(system.IsEmitting);
    }

    [Fact]
    public void Particles_that_are_off_tell_nothing_on_entering()
    {
        BuildProp<ActionParticleSystemControl>(it =>
        {
            it.GameObject.AddComponent<ParticleSystem>();
            it.property.duration = 0.5f;
            // Recording begins in the callback, before the action starts, so an event raised on
            // entering would be caught.
            RecordEvents(it.control);
        });
        Assert.Empty(RaisedEvents);
        Assert.False(Find<ParticleSystem>("Prop").IsEmitting);
    }
}
