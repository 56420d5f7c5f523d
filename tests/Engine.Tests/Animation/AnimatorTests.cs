namespace Engine.Tests;

/// <summary>
/// Tests an animator that moves a dog and its leg. The dog is idle at first, walks while "Walks" is set, and jumps at the
/// trigger "Jump".
/// </summary>
public class AnimatorTests : GameTest
{
    private readonly AnimatorController _controller = new();
    private readonly Animator _animator = new GameObject("Dog").AddComponent<Animator>();
    private readonly Transform _leg = new GameObject("Leg").Transform;
    private readonly AnimatorState _idle;
    private readonly AnimatorState _walk;
    private readonly AnimatorState _jump;
    private readonly Listener _listener;

    public AnimatorTests()
    {
        _leg.SetParent(_animator.Transform);
        _leg.LocalX = 0.5f;
        _listener = _animator.GameObject.AddComponent<Listener>();

        // Each key is a time in seconds and the value at that time. "" names the dog itself.
        _idle = _controller.AddState(new AnimationClip("Idle") { Loops = true }.Scale(AnimationClip.ITSELF, (0, 1), (1, 1.2f), (2, 1)));
        _walk = _controller.AddState(new AnimationClip("Walk") { Loops = true }.X("Leg", (0, 0), (1, 3, Ease.Linear)));
        _jump = _controller.AddTriggeredState(new AnimationClip("Jump").Y(AnimationClip.ITSELF, (0, 0), (0.2f, 2), (0.4f, 0)));

        _idle.LeadsTo(_walk).When("Walks");
        _walk.LeadsTo(_idle).When("Walks", false).AtEnd();
        _jump.LeadsTo(_idle);
        _animator.Controller = _controller;
    }

    [Fact]
    public void Playing_names_the_state_at_once_and_again_restarts_it()
    {
        _animator.SetBool(Animator.HashOf("Walks"), true);
        _animator.Play("Walk");
        Assert.Equal(("Walk", 1f), (_animator.StateName, _animator.StateLength));

        // The leg goes from 0 to 3 in each loop of a second.
        WaitSeconds(1.5f);
        Assert.Equal(1.5f, _leg.LocalX, 1e-3f);

        _animator.Play("Walk");
        WaitSeconds(0.1f);
        Assert.Equal(0.3f, _leg.LocalX, 1e-3f);
    }

    [Fact]
    public void A_trigger_is_used_up_and_a_finished_clip_leads_on()
    {
        _animator.SetTrigger("Jump");
        WaitSeconds(0.2f);
        Assert.Equal(2, _animator.Transform.Y, 1e-3f); // the dog is at the top of its jump

        WaitSeconds(0.3f);
        Assert.Equal(("Idle", 0f), (_animator.StateName, _animator.Transform.Y));
    }

    [Fact]
    public void A_transition_may_wait_for_the_loop_to_end_and_what_is_no_longer_driven_rests_again()
    {
        _animator.SetBool("Walks", true);
        WaitSeconds(1.2f);
        _animator.SetBool("Walks", false);

        WaitSeconds(0.7f);
        Assert.Equal("Walk", _animator.StateName); // the second loop ends after 2 seconds
        WaitSeconds(0.2f);
        Assert.Equal(("Idle", 0.5f), (_animator.StateName, _leg.LocalX)); // 0.5 is where the leg was built
    }

    [Fact]
    public void A_blend_turns_the_short_way_into_the_new_pose()
    {
        _controller.AddTriggeredState(new AnimationClip("Sit").Angle("Leg", (0, 30)), blendSeconds: 1);
        _leg.LocalAngle = -10;
        _animator.SetTrigger("Sit");
        WaitSeconds(0.5f); // half of the blend

        Assert.Equal(10, _leg.LocalAngle, 0.01f);
    }

    [Fact]
    public void Sprites_and_orders_jump_at_their_keys_while_colours_glide()
    {
        SpriteRenderer renderer = _leg.GameObject.AddComponent<SpriteRenderer>();
        static Sprite NewPaw() => Sprite.Create(new Texture2D(1, 1, false), new Rect(0, 0, 1, 1), Vector2.Zero);
        Sprite[] paws = [NewPaw(), NewPaw()];
        _controller.AddState(new AnimationClip("Wave") { Loops = true }
            .Frames("Leg", 0.2f, paws).SortingOrder("Leg", (0, 1), (0.2f, 5)).Alpha("Leg", (0, 1), (0.4f, 0)));

        _animator.Play("Wave");
        Tick(5); // the second paw is due in the sixth frame, after 0.2 seconds
        Assert.Equal((paws[0], 1), (renderer.Sprite, renderer.SortingOrder));
        Tick();

        Assert.Equal((paws[1], 5), (renderer.Sprite, renderer.SortingOrder));
        Assert.Equal(0.5f, renderer.Color.A, 1e-3f);

        Tick(6); // the clip begins again
        Assert.Same(paws[0], renderer.Sprite);
    }

    [Fact]
    public void Floats_shift_loops_and_open_transitions()
    {
        _controller.AnyStateLeadsTo(_walk.OffsetBy("Offset")).WhenAbove("Offset", 0.1f);

        _animator.SetFloat("Offset", 0.5f);
        WaitSeconds(0.2f);
        Assert.Equal(2.1f, _leg.LocalX, 1e-3f); // 0.7 of the way to 3: half a loop and 0.2 seconds
    }

    [Fact]
    public void Stopping_or_switching_it_off_holds_the_pose_and_activation_begins_anew()
    {
        _animator.Play("Walk");
        WaitSeconds(0.1f);
        _animator.IsEnabled = false;
        WaitSeconds(1);
        _animator.IsEnabled = true;
        WaitSeconds(0.1f);
        _animator.Stop();
        WaitSeconds(1);
        Assert.Equal(0.6f, _leg.LocalX, 1e-3f); // the dog has walked for 0.2 seconds in all

        _animator.GameObject.IsActiveSelf = false;
        _animator.Play("Walk");
        _animator.SetTrigger("Jump");
        _animator.GameObject.IsActiveSelf = true;
        Assert.Equal("Idle", _animator.StateName);
        Tick();
        Assert.Equal("Jump", _animator.StateName);
    }

    [Fact]
    public void Calls_come_once_a_loop_with_their_arguments_and_new_ones_with_the_next_play()
    {
        AnimationClip clip = new AnimationClip("Bark") { Loops = true }
            .Call(0.3f, nameof(Listener.Hear), _leg)
            .Call(0, nameof(Listener.Hear))
            .Call(0.1f, nameof(Listener.Hear), 7);
        _controller.AddState(clip);

        _animator.Play("Bark");
        clip.Calls = [new(0, nameof(Listener.Hear), "woof")]; // counts from the next play
        WaitSeconds(0.4f);
        _animator.Play("Bark");
        Tick();

        Assert.Equal(["nothing", 7, _leg, "nothing", 7, "woof"], _listener.Heard);
    }

    [Fact]
    public void A_call_may_destroy_the_object_which_ends_the_clip()
    {
        _controller.AddState(new AnimationClip("Pop").Call(0, nameof(Listener.Vanish)).Call(0, nameof(Listener.Hear)));

        _animator.Play("Pop");
        Tick(2);

        Assert.True(_animator == null);
        Assert.Empty(_listener.Heard);
    }

    [Fact]
    public void Each_unknown_name_is_one_warning_and_the_rest_plays_on()
    {
        _controller.AddState(new AnimationClip("Odd").X("Wing", (0, 1)).Active("Leg", (0, false)).Call(0, "Quack"));

        // Of these names, only "Odd" and "Leg" exist.
        for (int i = 0; i < 2; i++)
        {
            _animator.Play("Odd");
            _animator.Play("Fly");
            _animator.SetTrigger("Swim");
            Tick();
        }

        Assert.Equal(4, Logged.Count(line => line.Message.StartsWith("Animator on Dog")));
        Assert.False(_leg.GameObject.IsActiveSelf);
    }

    [Fact]
    public void A_playing_clip_allocates_nothing()
    {
        Tick(60);
        AssertAllocatesNothing(() => Tick(45));
        Assert.Equal(1.2f, _animator.Transform.LocalScale.X, 1e-3f); // the idle dog has moved: it breathes in and out every 2 seconds
    }

    [Fact]
    public void The_pictures_of_its_clips_are_painted_with_the_room()
    {
        StartGame(new GameSetup { Graphics = new RecordingGraphics() });
        var picture = new BlankPicture();
        Sprite blink = Sprite.Create(Texture2D.FromSource("blink", 4, 4, picture), new Rect(0, 0, 4, 4), Vector2.Zero);
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip("Blink").Frames(AnimationClip.ITSELF, 0.1f, blink));
        new GameObject("Cat").AddComponent<Animator>().Controller = controller;

        PictureLoader.PrepareLoadedScenes();
        PictureLoader.Finish();

        Assert.True(picture.WasPainted);
    }

    /// <summary>A picture that notes whether it was painted.</summary>
    private sealed class BlankPicture : IPixelSource
    {
        public bool WasPainted { get; private set; }

        public void Paint(Span<byte> pixels, int width, int height) => WasPainted = true;
    }

    /// <summary>Has the methods that the clips call.</summary>
    public class Listener : Behaviour
    {
        public List<object> Heard { get; } = [];

        public void Hear() => Heard.Add("nothing");

        public void Hear(object what) => Heard.Add(what);

        public void Vanish() => DestroyNow(GameObject);
    }
}
