using Core.JsonCore.Converters;
using Core.PlayerProfile;

namespace Game.Tutorial.Scripts;

/// <summary>Says by being there that a step has been passed, however often the script comes back to it.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class TutorialStepPassedMarkerRecord : ProfileRecord, ITutorialCustomRecord;
