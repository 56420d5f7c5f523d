namespace Framework.UI;

/// <summary>
/// Shows the photographs of people who are put into the open strip. If nobody is grabbed between two drops, several fingers drop people at
/// the same time. Then only the first photograph appears at once, and the others appear one after another.
/// </summary>
internal sealed class ArrivingPhotographs(MenuCharacter strip)
{
    private readonly List<MenuCharacterElement> _elementsWaitingToShow = [];
    private bool _hasShownOne; // since somebody was grabbed, or since all who waited were shown

    /// <summary>Shows a photograph, at once or when its turn has come.</summary>
    /// <param name="scale">The canvas's units for one unit of the room.</param>
    /// <param name="index">The photograph's place in the strip. All that wait appear at the place of the first of them.</param>
    public void Show(MenuCharacterElement picture, float scale, int index)
    {
        if (!_hasShownOne)
        {
            picture.Show(scale, index);
            _hasShownOne = true;
            return;
        }
        _elementsWaitingToShow.Add(picture);
        bool isFirst = _elementsWaitingToShow.Count == 1;
        if (isFirst) strip.StartRoutine(IE_ShowWaiting(scale, index)); // the strip stops this routine when it closes
    }

    /// <summary>Notes that a finger has grabbed somebody. The next photograph appears at once.</summary>
    public void NoteGrab() => _hasShownOne = false;

    /// <summary>Forgets the photographs that wait, because the strip shows another category.</summary>
    public void Clear() => _elementsWaitingToShow.Clear();

    private IEnumerator IE_ShowWaiting(float scale, int index)
    {
        while (_elementsWaitingToShow.Count > 0)
        {
            yield return Wait.Seconds(strip.elementShowDelay);
            if (_elementsWaitingToShow.Count == 0) break; // Clear was called meanwhile
            MenuCharacterElement next = _elementsWaitingToShow[0];
            _elementsWaitingToShow.RemoveAt(0);
            next.OrNone()?.Show(scale, index);
        }
        _hasShownOne = false;
    }
}
