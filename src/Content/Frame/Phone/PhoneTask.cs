namespace Content;

/// <summary>
/// Something that the toy phone starts: a vehicle that drives into the street, or a game. Whatever a static readonly field
/// declares is on the phone.
/// </summary>
/// <param name="id">Lower case. Saves and the family's other games know the task by it: it never changes.</param>
/// <param name="icon">Its button.</param>
/// <param name="build">Puts it together on an empty object, which is a shareable task already.</param>
public sealed class PhoneTask(string id, Picture icon, Action<Piece> build) : IBringsAsset
{
    private const int ICON_SHARPNESS = 2; // times as many pixels, for large windows: it is stored as pixels

    public string Id => id;

    /// <summary>The phone shows the lowest first, row by row.</summary>
    public int Order { get; init; }

    /// <summary>The page that its button is on: <see cref="ScreenType.Contacts"/> for somebody who comes.</summary>
    public ScreenType Page { get; init; } = ScreenType.Mixed;

    /// <summary>The page on which the child first chooses something; by default, the button starts it at once.</summary>
    public ScreenType ChoicePage { get; init; }

    /// <summary>What is seen of a vehicle while the child chooses to which game it is to go; by default, its icon.</summary>
    public Picture? Banner { get; init; }

    /// <summary>It has a badge until it was tried once.</summary>
    public bool IsAdvertised { get; init; }

    public Asset<GameObject> Template => field ??= new Asset<GameObject>($"Phone/Tasks/{id}", () =>
    {
        GameObject root = MakeRoot();
        build(Piece.Wrap(root));
        return root;
    });

    /// <summary>Its name is the task's, too.</summary>
    public Asset<ShareableVehicleTaskTag> Tag { get; } = new($"Phone/Tags/{id}", () => new ShareableVehicleTaskTag { Name = id });

    IEnumerable<Asset> IBringsAsset.Assets => [Template, Tag];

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

    /// <summary>The empty object that it is built on, for one that stands in a place from the start.</summary>
    internal GameObject MakeRoot(Transform? parent = null)
    {
        var root = new GameObject(id, parent);
        ShareableTask task = root.AddComponent<ShareableTask>();
        task.ShareOptions = ShareableFlags.PhoneCalledShareable;
        task.shareableTag = Tag;
        return root;
    }

    // Its file is named after the texture.
    private Sprite MakeIcon()
    {
        Vector2 size = icon.Value.Rect.Size * ICON_SHARPNESS;
        return Sprite.Create(Texture2D.FromSource(id, (int)size.X, (int)size.Y, icon.Pixels));
    }
}
