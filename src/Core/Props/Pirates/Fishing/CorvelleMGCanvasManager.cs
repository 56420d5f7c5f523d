using System.Globalization;

namespace Framework.Custom;

/// <summary>
/// What is shown over the fishing game: the time that is left, the points, the best result, and a list of fish. The first fish of each kind
/// on the list counts twice.
/// </summary>
public class CorvelleMGCanvasManager : Behaviour
{
    private const float BAR_RESIZE_SECONDS = 0.5f;
    private const float SOUND_FADE_SECONDS = 3;

    public Transform scoreTransform = null!;
    public Transform highScoreTransform = null!;
    public Transform progressBarTransform = null!; // the time bar, which shows how much is left; its parent also has the frame
    public Transform fishes = null!; // the list: a child for each kind of fish, and below that child its check mark
    public Button exitButton = null!;
    public Transform playAgainPanelTrans = null!; // the panel at the end of a round

    // The vertical scale of the time bar: X in a round, and Y before the first. Below 0, because the pictures are drawn upside down.
    public Vector2 progressBarYScale = new(-0.35f, -0.13f);

    public AudioClip? fishCheckedSound;
    public AudioClip? trashCaughtSound;
    public AudioSource? shipExtAudioSource; // the sounds of the ship, which fade away while the child is up at the lake
    public GameObject? doubledSign; // flashes up when a fish counts twice
    public GameObject[] stars = []; // on the panel, in the order of starScores
    public int[] starScores = []; // the points that each star needs

    private readonly List<Transform> _unlisted = []; // while a new list is drawn: the kinds that are not on it yet
    private int _roundSeconds;
    private Text _score = null!;
    private Text _highScore = null!;
    private Text _panelScore = null!;
    private Image _timeBar = null!;
    private Routine? _countdown;
    private float _shipVolume;

    /// <summary>The part of the round that is left, from 1 to 0. Only the time bar keeps this value.</summary>
    public float TimeLeftShare { get => _timeBar.FillAmount; set => _timeBar.FillAmount = value; }

    public bool IsPanelShown => playAgainPanelTrans.GameObject.IsActiveSelf;

    private float FullBarScale => progressBarYScale.X;

    private float FlatBarScale => progressBarYScale.Y;

    protected override void WhenCreated()
    {
        _score = scoreTransform.GetRequiredComponent<Text>();
        _highScore = highScoreTransform.GetRequiredComponent<Text>();
        _panelScore = playAgainPanelTrans.GetComponentBelow<Text>(includeInactive: true)!;
        _timeBar = progressBarTransform.GetRequiredComponent<Image>();
        _shipVolume = shipExtAudioSource.OrNone()?.Volume ?? 0;
    }

    protected override void Start()
    {
        Transform scaled = progressBarTransform.Parent!;
        scaled.LocalScale = scaled.LocalScale with { Y = FlatBarScale };
    }

    public void SetScore(int score)
    {
        string text = score.ToString(CultureInfo.InvariantCulture);
        _panelScore.Value = text;
        _score.Value = text;
    }

    public void SetHighScore(int highScore) => _highScore.Value = highScore.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Returns what a catch is worth, and plays a sound if it is special. A fish that is on the list is ticked off, and counts twice.
    /// </summary>
    public int CalculateScore(CorvelleMGWaterItem item)
    {
        if (item.IsRubbish)
        {
            SoundManager.GetSoundManager()?.Play(trashCaughtSound);
            return item.scoreValue;
        }
        bool countsTwice = FishIsChecked(item.fishIdentifier); // this also ticks the fish off
        if (!countsTwice) return item.scoreValue;

        SoundManager.GetSoundManager()?.Play(fishCheckedSound);
        // Switched off and on again, the sign starts to flash anew.
        doubledSign.OrNone()?.IsActiveSelf = false;
        doubledSign.OrNone()?.IsActiveSelf = true;
        return 2 * item.scoreValue;
    }

    /// <summary>Despite its name, this ticks a kind of fish off the list.</summary>
    /// <param name="fishIdentifier">The index of the kind among <see cref="fishes"/>.</param>
    /// <returns>False if the kind is not on the list, or was ticked off before.</returns>
    public bool FishIsChecked(int fishIdentifier)
    {
        Transform fish = fishes.GetChild(fishIdentifier);
        if (!fish.GameObject.IsActiveSelf || CheckMarkOf(fish).IsActiveSelf) return false;
        CheckMarkOf(fish).IsActiveSelf = true;
        return true;
    }

    /// <summary>Whether all fish on the list are ticked off.</summary>
    public bool IsEverythingChecked()
    {
        foreach (Transform fish in fishes.Children)
        {
            if (fish.GameObject.IsActiveSelf && !CheckMarkOf(fish).IsActiveSelf) return false;
        }
        return true;
    }

    /// <summary>Draws a new list of random kinds.</summary>
    /// <param name="fishCount">How many kinds are on the list. This must not be more than there are.</param>
    public void ResetFishBar(int fishCount)
    {
        _unlisted.Clear();
        foreach (Transform fish in fishes.Children)
        {
            CheckMarkOf(fish).IsActiveSelf = false;
            fish.GameObject.IsActiveSelf = false;
            _unlisted.Add(fish);
        }
        for (int listed = 0; listed < fishCount; listed++)
        {
            int drawn = Chance.Range(0, _unlisted.Count);
            _unlisted[drawn].GameObject.IsActiveSelf = true;
            _unlisted.RemoveAt(drawn);
        }
    }

    /// <summary>Lets the time bar run down.</summary>
    /// <param name="seconds">How long that takes.</param>
    public void StartTimer(int seconds)
    {
        MoveProgressBar(moveUp: true);
        _roundSeconds = seconds;
        Restart(ref _countdown, IE_CountDown());
    }

    public void StopTimer() => StopRoutine(_countdown);

    /// <summary>Scales the time bar to its full height, or makes it flat.</summary>
    public void MoveProgressBar(bool moveUp)
    {
        float scale = moveUp ? FullBarScale : FlatBarScale;
        progressBarTransform.Parent!.TweenScaleY(scale, BAR_RESIZE_SECONDS).Eased(Ease.InOutSine);
    }

    public void FadeAmbientSound(bool fadeIn) => shipExtAudioSource.OrNone()?.TweenVolume(fadeIn ? _shipVolume : 0, SOUND_FADE_SECONDS);

    /// <summary>Shows the end of a round: the points, the stars for them, and the button for another round.</summary>
    public void ShowPanel(int score)
    {
        for (int i = 0; i < stars.Length; i++) stars[i].IsActiveSelf = score >= starScores[i];
        playAgainPanelTrans.GameObject.IsActiveSelf = true;
    }

    public void HidePanel() => playAgainPanelTrans.GameObject.IsActiveSelf = false;

    private static GameObject CheckMarkOf(Transform fish) => fish.GetChild(0).GameObject;

    private IEnumerator IE_CountDown()
    {
        while (TimeLeftShare > 0)
        {
            TimeLeftShare -= Time.Delta / _roundSeconds;
            yield return null;
        }
    }
}
