/*
 * Checks that a receiver keeps two colours of a sprite apart: the unlit one, which callers set,
 * fade and tween, and the shown one, which is the unlit colour times the light. The constructor
 * makes it night before each test, so a plain indoor sprite shows half its unlit colour. A test
 * that calls SwapDayAndNight again is back in daylight, where both colours are equal. Lines and
 * particle systems are tested last, and their tint is read from property blocks.
 */
using Framework.Extensions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// A <see cref="FlatLightReceiver"/> tints the sprites on its object and below it: they are darker at night, and brighter near a lamp. It
/// keeps their own colours, which other code reads and changes through it. In these tests it is night.
/// </summary>
public class ReceiverTests : EnvironmentTest
{
    public ReceiverTests()
    {
        // Nothing is tinted before the game has had anything to light.
        Build(() => new GameObject("Wall").AddComponent<FlatLightReceiverUI>());
        SwapDayAndNight();
    }

    [Fact]
    public void Each_sprite_belongs_to_its_nearest_receiver()
    {
        SpriteRenderer house = Build(() =>
        {
            SpriteRenderer walls = AddLitSprite(name: "House");
            AddPeachSprite(new GameObject("Door", walls.Transform) { IsActiveSelf = false });
            SpriteRenderer window = AddLitSprite(name: "Window"); // has a receiver of its own
            window.SetParent(walls);
            // A self light of 1 cancels the night for the window alone, so it shows plain peach
            // while the door shows half of it.
            window.GetRequiredComponent<FlatLightReceiver>().SelfLight = 1;
            return walls;
        });
        SpriteRenderer late = AddPeachSprite(new GameObject("Late", house.Transform)); // the receiver has looked for sprites already

        // The door is listed although it is inactive. The window isn't, because the receiver on
        // its own object is nearer than the one of the house.
        Assert.Equal(["House", "Door"], house.GetLightReceiver()!.renderers.Select(sprite => sprite.Name));
        Assert.Same(house.GetLightReceiver(), Light.FindReceiverOfRenderer(Find<SpriteRenderer>("Door")));
        AssertNear(Peach * NightIndoors, Find<SpriteRenderer>("Door").Color);
        AssertNear(Peach, Find<SpriteRenderer>("Window").Color);
        Assert.Null(Light.FindReceiverOfRenderer(late));
        // No receiver has this sprite in its list, so the call returns null and leaves the colour
        // as it was.
        Assert.Null(late.FlatLightSpriteRendererSetColor(Color.Red));
        Assert.Equal(Peach, late.Color);
    }

    [Fact]
    public void A_view_through_a_window_has_the_light_of_outdoors()
    {
        SpriteRenderer view = Build(() =>
        {
            SpriteRenderer sprite = AddLitSprite();
            sprite.GetRequiredComponent<FlatLightReceiver>().ambientOverride = EnvironmentType.Outdoors;
            return sprite;
        });

        // The room itself is indoors, so the override gives the night seen through windows, and
        // not NightOutdoors.
        AssertNear(Peach * NightThroughWindows, view.Color);
    }

    [Fact]
    public void A_thing_painted_at_night_stays_dark_and_shines_in_its_new_colour_by_day()
    {
        SpriteRenderer sprite = Build(() => AddLitSprite());

        sprite.FlatLightSpriteRendererSetColor(Color.Green).FlatLightSpriteRendererSetAlpha(0.5f);
        // Green at half light is 0.5. The alpha is 0.5 because it was set so, as the light doesn't
        // change it.
        AssertNear(new Color(0, 0.5f, 0, 0.5f), sprite.Color);

        LeaveAndComeBack();
        SwapDayAndNight();
        // The unlit colour must be the one that is saved. Had the shown one been taken for it
        // after the load, green would be 0.5 here.
        Assert.Equal(new Color(0, 1, 0, 0.5f), Find<SpriteRenderer>("Lit").Color);
    }

    [Fact]
    public void A_colour_given_before_a_thing_is_first_shown_is_kept()
    {
        SpriteRenderer sprite = AddPeachSprite(new GameObject { IsActiveSelf = false });
        sprite.GameObject.AddComponent<FlatLightReceiver>();

        // The receiver hasn't been active yet. When it is shown, it must start from this red, and
        // not from the peach that the sprite was given first.
        sprite.FlatLightSpriteRendererSetColor(Color.Red);
        sprite.GameObject.IsActiveSelf = true;

        AssertNear(Color.Red * NightIndoors, sprite.Color);
    }

    [Fact]
    public void Sprites_are_added_and_removed_with_their_colours()
    {
        FlatLightReceiver receiver = Build(() => AddLitSprite()).GetLightReceiver()!;
        SpriteRenderer red = AddPeachSprite(new GameObject());
        SpriteRenderer blue = AddPeachSprite(new GameObject());

        // The lit sprite already has index 0, so the new ones get 1 and 2.
        Assert.Equal([1, 2], receiver.AddTargets([red, blue], [Color.Red, Color.Blue])!);
        Assert.Null(receiver.AddTargets([red], [Color.Red, Color.Blue]));
        ExpectError("had different lengths");
        // The wrong index is reported, but index 0 is still removed, which leaves red and blue.
        receiver.RemoveTargets([0, 5]);
        ExpectError("non-existant index of 5");
        Object.DestroyNow(red);
        // The destroyed sprite goes together with its colour, so that renderers and originals
        // still match by index.
        receiver.CleanTargets();

        Assert.Equal([blue], receiver.renderers);
        Assert.Equal([Color.Blue], receiver.originals);
        Assert.Equal(Color.Clear, receiver.GetOriginalColor(red));
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.5f)]
    public void A_fade_shows_only_colours_on_its_way_and_ends_once(float seconds)
    {
        SpriteRenderer sprite = Build(() => AddLitSprite());
        int ends = 0;

        sprite.GetLightReceiver()!.CallFadeOriginalColor(sprite, Color.Black, seconds, () => ends++);
        // Even a fade of 0 seconds doesn't report its end during the call itself, but in a later
        // frame.
        Assert.Equal(0, ends);
        for (int frame = 0; frame < 20; frame++)
        {
            Tick();
            // The upper limit is 0.97 * 0.5 = 0.485. A single frame that showed the unlit colour
            // would be above it.
            Assert.InRange(sprite.Color.R, 0, Peach.R * NightIndoors.R);
        }

        Assert.Equal((Color.Black, 1), (sprite.GetUnlitColor(), ends));
    }

    [Fact]
    public void A_stopped_fade_never_ends_and_one_on_a_hidden_thing_ends_at_once()
    {
        SpriteRenderer sprite = Build(() => AddLitSprite());
        FlatLightReceiver receiver = sprite.GetLightReceiver()!;
        int ends = 0;

        receiver.CallFadeOriginalColor(sprite, Color.Red, 0.1f, () => ends++, delay: 0.2f);
        receiver.StopFadeOriginalColorCoroutine(sprite);
        // Delay and fade would take 0.3 seconds together, so a fade that was still alive would
        // have ended by now.
        WaitSeconds(1);
        Assert.Equal((Peach, 0), (sprite.GetUnlitColor(), ends));

        sprite.GameObject.IsActiveSelf = false;
        // No frame passes between this call and the check: on an inactive object the 5 seconds are
        // skipped, and the colour and the callback come at once.
        receiver.CallFadeOriginalColor(sprite, Color.Red, 5, () => ends++);
        Assert.Equal((Color.Red, 1), (sprite.GetUnlitColor(), ends));
    }

    [Fact]
    public void Tweens_on_two_sprites_of_one_thing_change_their_own_colours_and_are_always_shown_lit()
    {
        // The hat has no receiver of its own, so the one on its parent lights both sprites, and
        // each tween must change only its own entry there.
        SpriteRenderer hat = Build(() => AddPeachSprite(new GameObject("Hat", AddLitSprite().Transform)));
        SpriteRenderer body = Find<SpriteRenderer>("Lit");

        body.TweenColor(Color.Blue, 1).FlatLightTweenUpdate(body);
        // This runs from 0.5 to 1.5 seconds and the tween of the body from 0 to 1, so for a while
        // both are running.
        hat.TweenAlpha(0.25f, 1, delay: 0.5f).FlatLightTweenUpdate(hat);
        for (int frame = 0; frame < 50; frame++)
        {
            Tick();
            AssertNear(body.GetUnlitColor() * NightIndoors, body.Color);
            // Only the alpha is tweened, so red, green and blue must stay at peach in the night
            // light.
            AssertNear((Peach * NightIndoors).WithAlpha(hat.Color.A), hat.Color);
        }

        Assert.Equal((Color.Blue, Peach.WithAlpha(0.25f)), (body.GetUnlitColor(), hat.GetUnlitColor()));
    }

    [Fact]
    public void A_thing_saved_in_the_middle_of_a_tween_is_lit_again()
    {
        // Stands for a tween that the save cuts off. If the receiver stayed suspended after the
        // load, the sprite would not follow the change to day.
        Build(() => AddLitSprite()).GetLightReceiver()!.suspend = true;

        LeaveAndComeBack();
        SwapDayAndNight();

        Assert.Equal(Peach, Find<SpriteRenderer>("Lit").Color);
    }

    [Fact]
    public void Ropes_and_smoke_darken_but_not_the_material_that_they_share()
    {
        var glow = new Material(Shader.Find(Shader.PARTICLES)!) { Color = Peach };
        Build(() =>
        {
            AddObject("Rope", 0, 0).AddComponent<LineRenderer>().GameObject.AddComponent<FlatLightLine>();
            ParticleSystemEntity early = AddObject("Early", 0, 0).AddComponent<ParticleSystemEntity>();
            early.material = glow;
            early.GameObject.AddComponent<FlatLightPSEntity>();
            // The receiver comes before the entity here and after it above, as the tint must work
            // in either order.
            AddObject("Late", 0, 0).AddComponent<FlatLightPSEntity>().GameObject.AddComponent<ParticleSystemEntity>();
        });

        AssertNear(NightIndoors, TintOf("Rope", Shader.COLOR));
        AssertNear(Peach * NightIndoors, TintOf("Early", Shader.TINT_COLOR));
        AssertNear(NightIndoors, TintOf("Late", Shader.COLOR));
        Assert.Equal((Peach, Color.White), (glow.Color, Material.Default.Color));
    }

    /// <summary>
    /// Reads the tint from the renderer's own property block, since the shared material must keep
    /// its colour. A property that isn't set gives clear, so that a missing tint fails the
    /// comparison.
    /// </summary>
    private static Color TintOf(string name, string property)
    {
        var block = new PropertyBlock();
        Find<Transform>(name).GetComponentBelow<Renderer>()!.GetPropertyBlock(block);
        return block.GetColor(property) ?? Color.Clear;
    }
}
