namespace Desktop.Tests;

/// <summary>Tests that a scene is the same after it was saved, destroyed and loaded again.</summary>
public class ReloadTests : GameTest
{
    private const string SIGN = "#ffc83d";
    private const string WALL = "#bfe6f0"; // the background

    /// <summary>A breakfast table. One tap saves and destroys it, and the next loads it again.</summary>
    [GalleryScene]
    private static void Breakfast() => Stage.AddCamera(Color.Hex(0xbfe6f0)).GameObject.AddComponent<ReloadOnTap>();

    [Fact]
    public void A_scene_that_is_saved_destroyed_and_loaded_is_the_same_field_by_field()
    {
        GameObject[] roots = BreakfastScene.Build();
        using var store = new SaveStore();
        Tick();
        var before = new WorldSnapshot(roots);

        GameObject[] loaded = store.Reload(roots);
        Tick();

        before.AssertSameAs(new WorldSnapshot(loaded));
        Assert.DoesNotContain(roots, Object.IsAlive);

        // A reference leads from the sign to the kettle on the table.
        Assert.Same(loaded[0].GetComponentBelow<AudioSource>(), loaded[2].GetRequiredComponent<ReferenceHolder>().held);

        // The comparison would have found a difference.
        loaded[1].GetComponentBelow<HingeJoint2D>()!.ConnectedBody = null;
        Assert.EndsWith("_connectedBody: was /Hook:Rigidbody2D, is none", Assert.Single(before.DifferencesTo(new(loaded))));
    }

    [WindowFact]
    public void A_scene_that_is_saved_destroyed_and_loaded_looks_the_same()
    {
        using var window = TestWindow.OpenScene(Breakfast);
        window.WaitForLine("Ready");
        Screenshot before = window.WaitUntil(screen => screen.AssertShows(500, 200, SIGN), "Breakfast_before_saving");

        window.Tap(700, 550);
        window.WaitUntil(screen => Assert.Equal(screen.Width * screen.Height, screen.Count(WALL)), "Breakfast_destroyed");
        window.Tap(700, 550);

        window.WaitUntil(screen => Assert.Equal(0, PixelsThatDiffer(before, screen)));
    }

    private static int PixelsThatDiffer(Screenshot a, Screenshot b) =>
        Enumerable.Range(0, a.Height).Sum(y => Enumerable.Range(0, a.Width).Count(x => a[x, y] != b[x, y]));

    /// <summary>Builds the breakfast table, and prints "Ready" once its pictures can be seen.</summary>
    private sealed class ReloadOnTap : Behaviour
    {
        private SaveStore _store = null!;
        private GameObject[] _roots = [];
        private byte[] _file = [];

        protected override void Start()
        {
            _roots = BreakfastScene.Build();
            _store = new SaveStore();
            StartRoutine(IE_SayWhenDrawn());
        }

        protected override void WhenDestroyed() => _store.Dispose();

        protected override void Update(float seconds)
        {
            if (!Input.PointerWentDown) return;
            bool isPutAway = _roots.Length == 0;
            if (isPutAway) _roots = _store.Load(_file);
            else PutAway();
        }

        private void PutAway()
        {
            _file = _store.Save(_roots);
            foreach (GameObject root in _roots) Destroy(root);
            _roots = [];
        }

        private static IEnumerator IE_SayWhenDrawn()
        {
            do yield return Wait.Seconds(0.2f);
            while (!PictureLoader.IsReady);
            yield return Wait.Seconds(0.2f); // the pictures are drawn now
            Console.WriteLine("Ready");
        }
    }
}
