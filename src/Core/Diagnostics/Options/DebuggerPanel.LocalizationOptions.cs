using System.ComponentModel;
using LanguageLocalization;

namespace Framework.Diagnostics;

public partial class DebuggerPanel
{
    /// <summary>Lets developers choose the game's language. The property is a line in the console, which finds it by reflection.</summary>
    public class LocalizationOptions
    {
        private Language _targetLanguage = Language.English;

        /// <summary>
        /// The language that was chosen here. Setting this property only stores it: the game changes its language when the property is
        /// read. The console reads it twice a second while it is open. So the game speaks English in an open console until another language
        /// is chosen.
        /// </summary>
        [Category("Target Language")]
        public Language TargetLanguage
        {
            get
            {
                Localization.Instance?.TrySelectLanguage(_targetLanguage);
                return _targetLanguage;
            }
            set => _targetLanguage = value;
        }
    }
}
