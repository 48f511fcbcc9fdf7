namespace Halvo.Server;

enum StoryKind { Game = 1, Character = 2, Event = 3, Faction = 4 }
