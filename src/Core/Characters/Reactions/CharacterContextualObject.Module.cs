using Framework.Actions;

namespace Framework.Extensions;

public partial class CharacterContextualObject
{
    /// <summary>The answer to one sort of person.</summary>
    [Saved]
    public class Module
    {
        public bool useAge;
        public CharacterAge age;
        public bool useGender;
        public CharacterGender gender;
        public RawConditions.Block? conditions; // asked of the person, without a source
        public FrameworkEvent? SocketEnter;
        public FrameworkEvent? SocketExit;
        public FrameworkEvent? SocketReceiving;
        public FrameworkEvent? SocketReceived;
        public FrameworkEvent? SocketRemoved;
        public FrameworkEventTransform? sendTargetTransform;
        public FrameworkEventCharacter? sendTargetCharacter;

        public event Action<Socket>? OnEnter;
        public event Action<Socket>? OnExit;
        public event Action<Socket>? OnReceiving;
        public event Action<Socket>? OnReceived;
        public event Action<Socket>? OnRemoved;

        internal bool Fits(CharacterBase person) => (!useAge || person.age == age) && (!useGender || person.gender == gender)
            && (conditions?.Check(null, person.GameObject) ?? true);

        internal void RaiseEnter(Socket socket) => Raise(OnEnter, SocketEnter, socket);

        internal void RaiseExit(Socket socket) => Raise(OnExit, SocketExit, socket);

        internal void RaiseReceiving(Socket socket) => Raise(OnReceiving, SocketReceiving, socket);

        internal void RaiseReceived(Socket socket) => Raise(OnReceived, SocketReceived, socket);

        internal void RaiseRemoved(Socket socket) => Raise(OnRemoved, SocketRemoved, socket);

        private static void Raise(Action<Socket>? code, FrameworkEvent? wired, Socket socket)
        {
            code?.Invoke(socket);
            wired?.Invoke();
        }
    }
}
