namespace Framework.Core;

/// <summary>
/// A small frame in a corner of the main menu, in which pictures of other games take turns. One picture fades into the next, and the frame
/// grows or shrinks to the size of the picture.
/// </summary>
public class CornerBanner : RotatingBanner
{
    private const float MAX_SCALE = 2; // of the frame: a larger one would cover the play button

    // The frame's size follows that of its picture, quickly at first and then ever more slowly. With this speed, it covers a third of the
    // remaining way in each thirtieth of a second.
    private const float RESIZING_SPEED = 10;
    private const float LARGEST_DIFFERENCE_SQUARED = 0.1f; // in canvas units: with this much left, the resizing ends

    [Saved] private Animator _animator = null!;
    [Saved] private Button _bufferOneButton = null!; // on the picture of the first entry
    [Saved] private Button _bufferTwoButton = null!; // on the picture of the second entry
    [Saved] private string _abTextureProperty = "corner_icon"; // the picture's key in a game's description
    [Saved] private AnimationEntry[] _entries = []; // places for pictures: while one fades out, the next fades in

    // The size of a picture for which the frame keeps its own size, in pixels.
    [Saved] private float _defaultRezolutionWidth = 300;
    [Saved] private float _defaultRezolutionHeight = 300;
    [Saved] private RectTransform _rectToScale = null!; // the frame

    private int _activeAnimationEntry; // the index of the entry that shows the present picture
    private Vector2 _defaultSize; // of the frame
    private Routine? _resizing;

    protected override string TextureProperty => _abTextureProperty;

    protected override string AnalyticsKey => "cornerbanner";

    protected override bool IsShowingGame => _entries[_activeAnimationEntry].Image.Texture != null;

    /// <summary>The key of a picture for the child's language, such as "corner_icon_German".</summary>
    private string LocalTextureProperty => $"{_abTextureProperty}_{Platform.Current.Language}";

    public void SetParts(Animator animator, Button[] buttons, AnimationEntry[] entries, RectTransform frame)
    {
        _animator = animator;
        _bufferOneButton = buttons[0];
        _bufferTwoButton = buttons[1];
        _entries = entries;
        _rectToScale = frame;
    }

    protected override void Start()
    {
        _animator.GameObject.IsActiveSelf = false;
        _bufferOneButton.Clicked.AddListener(Clicked);
        _bufferTwoButton.Clicked.AddListener(Clicked);
        _defaultSize = _rectToScale.Size;
        base.Start();
        SetVisibleAnimated(false);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _bufferOneButton.OrNone()?.Clicked.RemoveListener(Clicked);
        _bufferTwoButton.OrNone()?.Clicked.RemoveListener(Clicked);
    }

    /// <summary>Finds the web host's key for a game's picture. A picture for the child's language is preferred.</summary>
    public bool GetIconTexture(GameInfo game, out string? key) =>
        game.TryGetAbTexture(LocalTextureProperty, out key, out _, out _) ||
        game.TryGetAbTexture(_abTextureProperty, out key, out _, out _);

    /// <summary>Makes the frame appear or disappear with an animation.</summary>
    public void SetVisibleAnimated(bool visible) => _animator.SetBool(_isVisibleAnimatorKey, visible);

    protected override bool TryGetPictureKey(GameInfo game, out string? key) => GetIconTexture(game, out key);

    protected override bool ShouldShowGame(GameInfoReference reference, GameInfo info)
    {
        if (GetIconTexture(info, out _)) return base.ShouldShowGame(reference, info);
        Debug.LogWarning($"Game {info.PublicName} have no {_abTextureProperty} or {LocalTextureProperty}");
        return false;
    }

    /// <summary>Downloads all pictures, so that the games then take turns without a delay.</summary>
    protected override async Task PrepareAsync(GamesGroup group, CancellationToken cancellation)
    {
        try
        {
            foreach (ResolvedGameInfo game in ShownGames.ToArray()) // a copy, because the list may change during the downloads
            {
                if (GetIconTexture(game.Info, out string? key)) await FileClient.GetFileAsync(new GetFileParameters(key!), cancellation);
            }
        }
        catch (InternetNotReachableException)
        {
            // The pictures that were downloaded before are shown.
        }
    }

    protected override void SetShown(bool isShown)
    {
        if (!isShown) SetVisibleAnimated(false);
        _animator.GameObject.IsActiveSelf = isShown;
    }

    protected override void Show(Texture2D? texture)
    {
        SetVisibleAnimated(true);
        DisposeOldBannerData(destroyCurrent: false); // the present picture is still needed, because it fades out now
        FadeTo(texture);
        StopRoutine(_resizing); // two routines would pull the frame to different sizes, and never end
        _resizing = StartRoutine(IE_Resize(_defaultSize * FrameScaleFor(texture)));
    }

    protected override void DisposeOldBannerData(bool destroyCurrent)
    {
        for (int i = 0; i < _entries.Length; i++)
        {
            if (destroyCurrent || i != _activeAnimationEntry) _entries[i].Image.Replace(null);
        }
    }

    private void FadeTo(Texture2D? texture)
    {
        _entries[_activeAnimationEntry].SetIsVisible(false);
        _activeAnimationEntry = (_activeAnimationEntry + 1) % _entries.Length;
        _entries[_activeAnimationEntry].Image.Replace(texture);
        _entries[_activeAnimationEntry].SetIsVisible(true);
    }

    /// <summary>Returns how much wider and higher the frame gets for a picture. It keeps the picture's proportions.</summary>
    private Vector2 FrameScaleFor(Texture2D? texture)
    {
        if (texture == null) return Vector2.One;
        var scale = new Vector2(texture.Width / _defaultRezolutionWidth, texture.Height / _defaultRezolutionHeight);
        float largerScale = Math.Max(scale.X, scale.Y);
        return largerScale > MAX_SCALE ? scale * (MAX_SCALE / largerScale) : scale;
    }

    private IEnumerator IE_Resize(Vector2 targetSize)
    {
        while (Vector2.DistanceSquared(_rectToScale.Size, targetSize) > LARGEST_DIFFERENCE_SQUARED)
        {
            float share = Math.Clamp(Time.Delta * RESIZING_SPEED, 0, 1);
            _rectToScale.Size = Vector2.Lerp(_rectToScale.Size, targetSize, share);
            yield return null;
        }
    }

    /// <summary>A place for one picture, which fades in and out.</summary>
    public class AnimationEntry
    {
        public Animator Animator = null!;
        public RawImage Image = null!;

        [Saved] private string _isVisibleAnimatorKey = "IsVisible"; // the flag of this picture's animator

        public void SetIsVisible(bool visible) => Animator.SetBool(_isVisibleAnimatorKey, visible);
    }
}
