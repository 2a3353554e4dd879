using Game.Common;

namespace Game.Meta;

public sealed class MetaController : LocationController;
