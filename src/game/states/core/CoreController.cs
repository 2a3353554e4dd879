using Game.Common;

namespace Game.Core;

public sealed class CoreController : LocationController;
