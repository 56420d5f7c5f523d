namespace Content;

/// <summary>
/// Something that a child starts with a button of the toy phone: somebody who comes, a vehicle that drives into the street, or a small
/// game.
/// </summary>
/// <remarks>
/// To put a task on the phone, declare it as a static readonly field of any class. The phone finds them all by reflection.
/// </remarks>
/// <param name="id">A name in lower case. It must never change, because saves and the family's other games contain it.</param>
/// <param name="icon">The picture of the button.</param>
/// <param name="build">Builds the vehicle or the game on an empty object.</param>
public sealed class PhoneTask(string id, Picture icon, Action<Piece> build) : IHasAssets
{
    public string Id => id;

    /// <summary>Where the button is among the others: the phone shows the lowest number first, row by row.</summary>
    public int Order { get; init; }

    /// <summary>The page with the button. People who come are on <see cref="ScreenType.Contacts"/>.</summary>
    public ScreenType Page { get; init; } = ScreenType.Mixed;

    /// <summary>A page on which the child chooses something before the task starts, such as a pizza. By default, there is none.</summary>
    public ScreenType ChoicePage { get; init; }

    /// <summary>
    /// The picture of a vehicle on the page where the child chooses to which game it goes. By default, this is the icon.
    /// </summary>
    public Picture? Banner { get; init; }

    /// <summary>Whether the button has a badge until the child taps it for the first time.</summary>
    public bool IsAdvertised { get; init; }

    /// <summary>What the phone makes a copy of when the task starts.</summary>
    public Asset<GameObject> Template => field ??= new Asset<GameObject>($"Phone/Tasks/{id}", () =>
    {
        GameObject root = MakeRoot();
        build(Piece.Wrap(root));
        return root;
    });

    /// <summary>Marks the task in saves, and when it is sent to another game.</summary>
    public Asset<ShareableVehicleTaskTag> Tag { get; } = new($"Phone/Tags/{id}", () => new ShareableVehicleTaskTag { Name = id });

    IEnumerable<Asset> IHasAssets.Assets => [Template, Tag];

    /// <summary>Describes the task and its button for the phone.</summary>
    internal PhoneTaskInfo ToInfo() => new()
    {
        taskId = id,
        template = Template,
        icon = MakeIcon(),
        bannerIcon = Banner ?? icon,
        screenType = Page,
        gotoScreenType = ChoicePage,
        showIntermediaryScreen = ChoicePage != ScreenType.None,
    };

    /// <summary>
    /// Makes the empty object on which the task is built. Call this only for a vehicle that stands in a place from the start; the phone
    /// makes copies of <see cref="Template"/>.
    /// </summary>
    internal GameObject MakeRoot(Transform? parent = null)
    {
        var root = new GameObject(id, parent);
        ShareableTask task = root.AddComponent<ShareableTask>();
        task.ShareOptions = ShareableFlags.PhoneCalledShareable;
        task.shareableTag = Tag;
        return root;
    }

    /// <summary>
    /// Makes the icon anew, with a texture that is named after the task. A task that is sent to another game takes along its icon as a
    /// file, which gets this name.
    /// </summary>
    private Sprite MakeIcon()
    {
        const int SHARPNESS = 2; // a file has a fixed number of pixels, so the icon gets more of them, for large windows

        Vector2 size = icon.Value.Rect.Size * SHARPNESS;
        return Sprite.Create(Texture2D.FromSource(id, (int)size.X, (int)size.Y, icon.Pixels));
    }
}
