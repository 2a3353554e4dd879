/*
 * Binds the generic SwitchBase to AnimationType and adds nothing else.
 */
using Game.Expedition.Entities.EntityComponents;
using Game.Location.Actions;

namespace Game.Expedition.Entities.Behaviours;

public sealed class AnimationSwitch : SwitchBase<AnimationType>;
