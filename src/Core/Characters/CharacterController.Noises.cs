using Framework.Custom;

namespace Framework.Extensions;

// What one hears of somebody who sleeps or sits on a toilet.
public sealed partial class CharacterController
{
    private CharacterSnoringModule? _snoringModule;
    private CharacterFartingModule? _fartingModule;

    // Some beds play the snoring themselves.
    private bool IsInSnoringBed => _socketHandler?.CurrentSocket.OrNone()?.GetComponent<CharactersSnoring>() is not null;

    private void StartNoises()
    {
        if (isSleeping && _snoringModule is null && !IsInSnoringBed)
        {
            _snoringModule = new CharacterSnoringModule();
            _snoringModule.Setup(this);
            _snoringModule.StartPlaying();
        }
        if (state == CharacterState.SittingOnToilet && _fartingModule is null)
        {
            _fartingModule = new CharacterFartingModule();
            _fartingModule.Setup(this);
            _fartingModule.StartPlaying();
        }
    }

    private void StopNoises()
    {
        _snoringModule?.Release();
        _fartingModule?.Release();
        _snoringModule = null;
        _fartingModule = null;
    }
}
