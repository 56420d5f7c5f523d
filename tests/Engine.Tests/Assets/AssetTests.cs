/*
 * Checks what an asset and its copies keep when they are cloned, released, loaded again or made
 * anew for the next game. The static assets are shared by the tests, so the test that changes a
 * car first clones it. Toy, Place, Sign and Line are the data: their hooks and callbacks leave
 * marks, such as a count of parts, a flag or a text in capitals, by which a test sees that they
 * ran, and when.
 */
namespace Engine.Tests;

/// <summary>Tests assets: a toy car with a wheel, and two places that refer to each other.</summary>
public class AssetTests : GameTest
{
    private static readonly Asset<Toy> _car = new("Toys/car", () =>
    {
        Toy car = new GameObject("car").AddComponent<Toy>();
        car.parts = [new Toy.Part { at = new GameObject("wheel", car.Transform).Transform }];
        return car;
    });

    /// <summary>
    /// Static fields are set from top to bottom, so _home is still null here. The lambda reads it
    /// only when it runs, which lets the two places refer to each other.
    /// </summary>
    private static readonly Asset<Place> _street = new("street", () => new Place { next = _home });
    private static readonly Asset<Place> _home = new("home", () => new Place { next = _street });

    [Fact]
    public void A_clone_has_the_saved_fields_deeply_and_its_own_tree_in_them()
    {
        Toy source = Object.Clone(_car.Value);
        source.outside = _home;
        source.Counts = [1, 2];
        source.scribble = "scribbled";
        source.IsEnabled = false;
        source.Transform.LocalPosition = new Vector3(1, 2, 0);

        Toy copy = Object.Clone(source);

        Assert.Equal("car(Clone)(Clone)", copy.Name);
        Assert.Equal(new Vector3(1, 2, 0), copy.Transform.LocalPosition);
        Assert.Same(copy.Transform.GetChild(0), copy.parts[0].at); // the copy's own wheel
        Assert.True(copy.parts[0].WasLoaded);
        Assert.Same(_home.Value, copy.outside);
        Assert.Equal([1, 2], copy.Counts);
        Assert.NotSame(source.Counts, copy.Counts);
        Assert.Equal("fresh", copy.scribble); // this field isn't saved
        Assert.False(copy.IsEnabled);
        Assert.Equal(1, copy.PartsWhenCreated); // the fields were there before the hook ran
    }

    [Fact]
    public void A_template_lies_in_no_scene_runs_no_hook_and_comes_back_under_its_ids()
    {
        Toy template = _car;
        int wheelId = template.GetComponentsBelow<Transform>()[1].InstanceId;
        Assert.True(wheelId > 0);
        Assert.Null(Scenes.FindComponent<Toy>());
        Assert.Null(template.PartsWhenCreated); // WhenCreated hasn't run

        Resources.Release(template);
        Assert.Null(Object.Find(wheelId));

        // Asks by the id of a part and not of the asset: the wheel comes back under the id it had
        // before the release.
        Assert.Equal("wheel", Resources.ForceLoad(wheelId)?.Name);
        Assert.Equal(template.InstanceId, Resources.Load<Toy>("Toys/car")?.InstanceId);
        Assert.Null(Resources.Load<Place>("Toys/car")); // the car is no place
    }

    [Fact]
    public void Assets_may_refer_to_each_other_and_each_game_gets_fresh_ones()
    {
        Place street = _street;
        Assert.Same(street, street.next!.next);

        RestartGame();
        // A destroyed object equals null by its own ==, but the reference is still there, so its
        // old id can be read below.
        Assert.True(street == null);
        Assert.NotEqual(street!.InstanceId, _street.Value.InstanceId);
    }

    [Fact]
    public void Everything_inside_an_asset_has_a_path_of_its_own()
    {
        Resources.Add(_car);

        // The first path is the Toy component, which is the value of the asset. The others add the
        // names down the tree and the type.
        Assert.Equal(
            [
                "Toys/car", "Toys/car/car:GameObject", "Toys/car/car:Transform",
                "Toys/car/car/wheel:GameObject", "Toys/car/car/wheel:Transform",
            ],
            Resources.LoadAll().Select(entry => entry.Path).Where(path => path.StartsWith("Toys")));
    }

    [Fact]
    public void An_asset_keeps_what_the_callbacks_of_its_structs_have_changed()
    {
        var sign = new Asset<Sign>("sign", () => new Sign { title = new Line { text = "Zoo" }, lines = [new Line { text = "Lions" }] });

        // Line is a struct, so AfterLoad changes only the copy it is called on. The capitals show
        // that this copy was written back, into the field and into the array.
        Assert.Equal("ZOO", sign.Value.title.text);
        Assert.Equal("LIONS", sign.Value.lines[0].text);
    }

    public sealed class Place : DataAsset
    {
        public Place? next;
    }

    public sealed class Sign : DataAsset
    {
        public Line title;
        public Line[] lines = [];
    }

    public struct Line : ISaveCallbacks
    {
        public string text;

        public readonly void BeforeSave() { }

        public void AfterLoad() => text = text.ToUpperInvariant();
    }

    public sealed class Toy : Behaviour
    {
        public Part[] parts = [];
        public Object? outside;
        /// <summary>
        /// The other public fields are saved without a mark, and the private one below needs its
        /// own. In a clone, this one has what the initialiser gives it.
        /// </summary>
        [NotSaved] public string scribble = "fresh";
        [Saved] private List<int> _counts = [];

        public List<int> Counts { get => _counts; set => _counts = value; }

        /// <summary>
        /// Null until the hook runs; 0 would mean that it ran before the parts were filled in.
        /// </summary>
        public int? PartsWhenCreated { get; private set; }

        protected override void WhenCreated() => PartsWhenCreated = parts.Length;

        public sealed class Part : ISaveCallbacks
        {
            public Transform? at;

            public bool WasLoaded { get; private set; }

            public void BeforeSave() { }

            /// <summary>
            /// True only if the reference was restored before this call.
            /// </summary>
            public void AfterLoad() => WasLoaded = at is not null;
        }
    }
}
