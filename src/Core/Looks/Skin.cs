namespace Framework.Core;

/// <summary>
/// Lets a piece of furniture change its look. Each look is a skin, which the child receives as a gift or buys. The save that all apps of
/// the family share knows the furniture by the name of this object, which must be unique.
/// </summary>
[Saved]
public class Skin : Behaviour
{
    public SkinTag[] skinTags = []; // all skins that this furniture can have
    public SpriteRenderer?[] spriteRenderers = []; // the parts of the furniture that a skin changes

    // A tap on this icon opens the chooser. Its first child is the usual mark, and its second child the mark for a new skin.
    public SpriteRenderer skinReceivedIcon = null!;

    public int defaultSkins = 1; // how many of skinTags are there from the start

    // These two are wired by content. OnSkinReceived and OnSkinChanged tell code of the same moments.
    public FrameworkEvent? SkinReceived = new();
    public FrameworkEvent? SkinChanged = new();

    [Saved] private SkinTag[] _skinsReceived = []; // the skins to choose from
    private int _currentIndex; // of the skin that is shown, in _skinsReceived
    private SkinsManager? _skinsManager;
    private Clickable? _icon;

    /// <summary>A skin has arrived, and is about to be added to those that the child can choose.</summary>
    public event Action? OnSkinReceived;

    /// <summary>One part of the furniture is about to get another picture. This is raised for each part.</summary>
    public event Action? OnSkinChanged;

    public int ReceivedSkinsCount => _skinsReceived.Length;

    /// <summary>The index of the present skin among those that were received.</summary>
    public int CurrentIndex => _currentIndex;

    internal static List<Skin> AllInCurrentRoom() => ManagerRunner.Find<RoomManager>()?.CurrentRoom is { IsLoaded: true } room
        ? room.SaveScene.GetComponents<Skin>(includeInactive: true)
        : [];

    protected override void WhenCreated()
    {
        // A save may hold null for these.
        skinTags ??= [];
        spriteRenderers ??= [];
        _skinsReceived = Array.FindAll(_skinsReceived ?? [], tag => tag != null);
    }

    protected override void Start()
    {
        if (ManagerRunner.FindManagerRunner(GameObject.Scene) is not { } runner)
        {
            Debug.LogWarning($"{GetType().Name} null manager runner. Find a framework dev! ", this);
            return;
        }
        _skinsManager = runner.GetManager<SkinsManager>();
        if (_skinsManager?.data == null) return;

        ReceiveOwnedSkins(_skinsManager);
        if (_skinsReceived.Length < defaultSkins) AddDefaultSkins();
        _icon = skinReceivedIcon.OrNone()?.GetComponent<Clickable>();
        _icon?.onPointerTap += SkinIcon_onPointerTap;
        Show();
    }

    protected override void WhenDestroyed() => _icon?.onPointerTap -= SkinIcon_onPointerTap;

    /// <summary>Adds a skin to those that the child can choose.</summary>
    /// <returns>False if the skin isn't for this furniture, or was received before.</returns>
    public bool AddSkin(SkinTag? skintag, bool save)
    {
        if (skintag == null || !HasTag(skintag) || Received(skintag)) return false;
        EventPair.Raise(OnSkinReceived, SkinReceived);
        _skinsReceived = [.. _skinsReceived, skintag];
        if (save) _skinsManager?.SaveSkin(Name, _skinsReceived, _currentIndex);
        bool isChoice = _skinsReceived.Length > 1; // otherwise, there is nothing new for the child to try
        if (isChoice) _skinsManager?.AddAndSaveLastReceivedSkin(skintag);
        return true;
    }

    /// <summary>
    /// Adds the skins that the furniture has from the start. Each is saved at once. If the game ends in between, the next start adds the
    /// others.
    /// </summary>
    public void AddDefaultSkins()
    {
        if (skinTags.Length == 0)
        {
            Debug.LogWarning($"{GetType().Name} No default skin(s) for {Name} "
                + "Make sure the first skin tag is set and the skin manager is setup properly!", this);
        }
        foreach (SkinTag tag in skinTags.Take(defaultSkins)) AddSkin(tag, save: true);
    }

    /// <summary>Gives the furniture one of the received skins.</summary>
    public void Show(SkinTag skinTag) => Show(Array.FindIndex(_skinsReceived, tag => tag == skinTag));

    /// <summary>Gives the furniture one of the received skins.</summary>
    /// <param name="index">
    /// The index among the received skins. If it is negative, the furniture keeps its look, and the next <see cref="Show()"/> gives it the
    /// first skin.
    /// </param>
    public void Show(int index)
    {
        _currentIndex = index;
        if (index >= 0) Show();
    }

    /// <summary>Shows the current skin, and saves that the child has chosen it.</summary>
    public void Show()
    {
        if (_skinsReceived.Length == 0 || _skinsManager == null) return;
        if (_currentIndex < 0 || _currentIndex >= _skinsReceived.Length) _currentIndex = 0;

        Sprite?[] sprites = _skinsManager.data.GetSprites(_skinsReceived[_currentIndex]);
        for (int i = 0; i < Math.Min(sprites.Length, spriteRenderers.Length); i++) SetSprite(i, sprites[i]);
        _skinsManager.SaveSkinSelectedIndex(Name, _currentIndex);
    }

    /// <summary>Shows or hides the icon that opens the chooser. The icon stays as it is if there is only one skin to show.</summary>
    /// <returns>Whether the icon is shown now.</returns>
    public bool SetActive(bool active)
    {
        if (skinReceivedIcon == null || (active && _skinsReceived.Length < 2)) return false;
        skinReceivedIcon.GameObject.IsActiveSelf = active;
        return active;
    }

    /// <summary>Shows the icon even if there is only one skin.</summary>
    public void EnableReceivedIcon() => skinReceivedIcon.GameObject.IsActiveSelf = true;

    /// <summary>Returns whether a skin is for this furniture.</summary>
    public bool HasTag(SkinTag skinTag) => Array.Exists(skinTags, tag => tag == skinTag);

    /// <inheritdoc cref="HasTag(SkinTag)"/>
    public bool HasTag(string skinTag) => Array.Exists(skinTags, tag => tag?.Name == skinTag);

    /// <summary>Returns whether the furniture has received a skin.</summary>
    public bool Received(SkinTag skinTag) => Array.Exists(_skinsReceived, tag => tag == skinTag);

    public void SkinIcon_onPointerTap(UpInputData inputData)
    {
        if (_skinsManager?.IsChoosingFor(this) == true) _skinsManager.HideController();
        else _skinsManager?.ShowController(this, Transform.PositionXY, _skinsReceived);
    }

    /// <summary>
    /// Adds the skins that the shared save has for this furniture to those of the room's save. Which one is shown is up to the shared save.
    /// The skins are written back only once, at the end. If each of them was written, and the game ended in between, the others would be
    /// lost.
    /// </summary>
    private void ReceiveOwnedSkins(SkinsManager skins)
    {
        int before = _skinsReceived.Length;
        _currentIndex = skins.GetSkinSelectedIndex(Name);
        foreach (string owned in skins.GetOwnedSkinTags(Name)) AddSkin(skins.data.GetSkinByTag(owned)?.skinTag, save: false);
        if (_skinsReceived.Length > before) skins.SaveSkin(Name, _skinsReceived, _currentIndex);
    }

    /// <param name="index">The part of the furniture that gets the sprite.</param>
    private void SetSprite(int index, Sprite? sprite)
    {
        if (spriteRenderers[index].OrNone() is not { } renderer)
        {
            Warn($"skin not setup properly: missing sprite @{index}");
            return;
        }
        if (sprite != null) EventPair.Raise(OnSkinChanged, SkinChanged);
        else Warn($"skin not setup properly in skins manager: missing skin sprite @{index}");
        renderer.Sprite = sprite;
    }

    private void Warn(string fault) => Debug.LogWarning($"{GetType().Name}{Name} {fault}", this);
}
